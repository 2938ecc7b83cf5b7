#pragma once

#include "game/logic/role/Tables.h"
#include "rules/Names.h"

// The rules for names and words, with the client's table.
struct WordFilter : Singleton<WordFilter>, NameRules {
  WordFilter() : NameRules(configRows<ForbiddenWord>("Text/forbidden.csv")) {}
};
