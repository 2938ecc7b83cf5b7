#include "game/logic/role/Account.h"

namespace {

struct Playing : Singleton<Playing> {
  Own<Account> account = make<Account>();
};

}  // namespace

Account& Account::current() { return *Playing::getInstance().account; }

// While its services leave they still find each other.
void Account::end() {
  Own<Account>& account = Playing::getInstance().account;
  release(account.get());
  (void)account.release();
  account = make<Account>();
}
