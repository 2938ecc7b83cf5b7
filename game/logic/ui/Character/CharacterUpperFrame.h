#pragma once

#include "game/logic/ui/BaseWnd.h"

// The plate over the head of somebody on the map: the name, the legion, an honour, and what somebody does.
class CharacterUpperFrame : public BaseWnd {
 public:
  void setNameColor(const std::string& color) { nameColor = color; }  // for the next name
  void setNameTitle(const std::string& name);
  void setFactionNameTitle(const std::string& name);
  void setChengHaoTitle(int chengHaoId);  // an honour, 0 for none
  void setMoreIcon(int status);           // up to four of what somebody does

 protected:
  void onLoad() override;

 private:
  void showText(const char* line, const std::string& text, const std::string& color);
  void arrange();  // the lines stand on one another

  std::string nameColor = "aquamarine";
};
