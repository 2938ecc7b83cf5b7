// What developers may order by a line that begins with "@".

#include "realm/chat/Commands.h"

#include <sstream>

#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/quiz/Quiz.h"
#include "realm/role/Hero.h"
#include "realm/task/Tasks.h"
#include "rules/Functions.h"

namespace realm {

void obey(Session& session, const std::string& command) {
  // Only a realm that obeys carries out orders. There, an order that fits no branch is dropped
  // without a word.
  if (!session.realm.obeys) return session.result(RESULT_CHAT_REFUSED);
  std::istringstream words(command);
  std::string verb, whom, what;
  int entry = 0;
  // "@give me item 12" fills all four, though `whom` is not used further. Missing words leave
  // their strings empty and `entry` 0, so "@openfunc" needs nothing behind it.
  words >> verb >> whom >> what >> entry;
  Company& company = session.part<Company>();
  auto& records = session.part<Hero>().saveRecord.names();
  // Null for an entry without a template, which the pet branch checks before it makes a pet.
  const PetTemplate* pet = valueAt(petTemplates(), entry);
  if (verb == "@give" && what == "item" && itemTemplates().contains(entry)) {
    gain(session, entry, 1);
  } else if (verb == "@give" && what == "pet" && pet && !company.find(entry)) {
    company.pets.push_back(newPet(*pet, 1));
    sendPets(session);
  } else if (verb == "@task" && what == "end") {
    endTask(session, entry);
  } else if (verb == "@openfunc") {
    records[ALL_FUNCTIONS] = 1;
    sendHero(session);
  } else if (verb == "@closefunc") {
    records.erase(ALL_FUNCTIONS);
    sendHero(session);
  } else if (verb == "@fireQuestion") {
    beginQuiz(session.realm);
  } else if (verb == "@pet" && what == "drop") {
    // Takes away each pet of that entry, not just one.
    std::erase_if(company.pets, [&](const PetRecord& each) { return each.entry == entry; });
    sendPets(session);
  }
}

}  // namespace realm
