#pragma once

// The texts that players see, by key, from the tables in data/texts and data/results: one file a feature. Where a key
// stands twice, a table that was delivered later wins, and data/texts/own lies beneath all others.

#include <array>
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Format.h"
#include "launch/framework/class.h"

// A text with the way in which it reaches the player.
struct TextRecord {
  std::string msg;
  std::map<int, Value> transform;  // by argument position, from 1: how an argument becomes words
  std::vector<int> show;           // where it appears
  int count = 1, priority = 0;     // of a public notice
};

class Texts : public Singleton<Texts> {
 public:
  Texts();
  const TextRecord* find(std::string_view key) const;
  const TextRecord* result(int code) const;  // what the server tells by its number

 private:
  void read(const std::string& file, const std::vector<int>& show);
  std::map<std::string, TextRecord, std::less<>> records_;
  std::map<int, std::string> results_;
};

const TextRecord* Localize_info_cns(std::string_view key);
const TextRecord* Localize_netMsg_i(int resultCode);

// The text of a key, its placeholders filled when there are values; an unknown key shows itself. A list among the
// values stands for what is in it: Localize_cns("ENDS", dateOf(time)) fills "Until %d-%d-%d".
std::string Localize_cns(std::string_view key);
std::string fillText(std::string_view key, std::span<const Value> values);
template <class... Values>
std::string Localize_cns(std::string_view key, Values&&... values) {
  return fillText(key, std::array{Value(std::forward<Values>(values))...});
}
