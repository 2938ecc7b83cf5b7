#pragma once

#include "rules/Names.h"
#include "rules/Tables.h"

// The rules for names and words, with the client's table.
struct WordFilter : Singleton<WordFilter>, NameRules {
  WordFilter() : NameRules(tableRows<ForbiddenWord>("Text/forbidden.csv")) {}
};
