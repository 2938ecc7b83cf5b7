#pragma once

enum ShowWindowType : int { allApply = 1, sixteen };  // all legions that come, or the strongest

void SetShowTypeAndShow(ShowWindowType showType);  // a rank by their power
