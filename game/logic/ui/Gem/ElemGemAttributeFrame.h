#pragma once

enum class ElemGemMode { xiangqian = 1, shengji = 2 };  // to choose one for a weapon; to make them better
void showElemGemAttributeFrame(ElemGemMode mode);
