#include "game/logic/role/Account.h"

namespace {

struct Playing : Singleton<Playing> {
  ~Playing() override { (void)account.release(); }
  void destory() override {  // now, while the whole client is still there
    release(account.get());
    Object::destory();
  }
  Own<Account> account = make<Account>();
};

}  // namespace

Account& Account::current() { return *Playing::getInstance().account; }

// The account's services still find each other while they leave.
void Account::end() {
  Own<Account>& account = Playing::getInstance().account;
  release(account.get());
  (void)account.release();
  account = make<Account>();
}
