#include "realm/Links.h"

#include "game/net/Login.h"
#include "realm/Rows.h"
#include "realm/login/Door.h"
#include "realm/map/Map.h"

namespace realm {
namespace {

using Clock = std::chrono::steady_clock;
constexpr std::chrono::milliseconds SAVED_AFTER(500), TRIED_AGAIN_AFTER(5000), LONGEST_REST(60'000);
// Everybody waits while the accounts are copied. So a purchase has them copied anew only after so many times as long as
// the last copy took. But the buyer sees a turning mark until then, and must not take his purchase for lost.
constexpr int TIMES_THE_COPY = 10;
constexpr std::chrono::seconds LONGEST_FOR_BUYERS(5);
constexpr size_t BYTES_A_MILLISECOND = 500;  // a disk wears out: what has grown large is written less often
constexpr int SAVED_AT_LEAST = 60, SAVED_WHEN_STILL = 600;  // seconds
constexpr std::chrono::seconds TO_HEAR_OF_IT(3);
constexpr std::chrono::milliseconds FOR_LAST_ORDERS(100);
constexpr std::chrono::hours AT_THE_TITLE(1);  // so long a refused player may think about it

// Whoever has named his account may stay, and keeps his place once he plays, or waits in the queue for it. Until then
// nobody is sure to be a player.
void look(engine::Tcp::Socket& visitor, Session& session, const std::string& said) {
  if (session.hasEnded()) return;
  const uint16_t id = said.size() < sizeof(uint16_t) ? uint16_t(0) : engine::NetPackReader(said).ReadUShort();
  if (id == messageIdOf<C2G_LOGIN>) session.account ? visitor.welcome() : visitor.waitFor(AT_THE_TITLE);
  const Realm& realm = session.realm;
  if (id == messageIdOf<C2G_ENTER_GAME> && (realm.players.contains(&session) || contains(realm.queue, &session)))
    visitor.settle();
}

// Whoever has been replaced by a newer login has a moment to hear of it, and then makes room.
struct Line {
  explicit Line(Session&) {}
  ~Line() {
    if (const auto open = visitor.lock()) open->waitFor(TO_HEAR_OF_IT);
  }
  std::weak_ptr<engine::Tcp::Socket> visitor;
};

}  // namespace

void MemoryConnection::later(engine::Handler<> event, double waits) {
  auto id = std::make_shared<int>();
  *id = loop_.schedule(delay + waits, {[this, id, event] {
                                         loop_.unschedule(*id);
                                         std::erase(waiting_, *id);
                                         event();
                                       },
                                       this});
  waiting_.push_back(*id);
}

void MemoryConnection::connect(const std::string&, int) {
  later({[this] {
           session_ = realm_.enter([this](std::string body) { tell(std::move(body)); });
           beat_ = loop_.schedule(1, {[this] { beat(); }, this});
           onConnect(0);
         },
         this});
}

void MemoryConnection::disconnect() {
  session_.reset();
  if (beat_) loop_.unschedule(std::exchange(beat_, 0));
  for (int id : std::exchange(waiting_, {})) loop_.unschedule(id);
}

void MemoryConnection::destory() {
  disconnect();
  Connection::destory();
}

void MemoryConnection::send(std::string body) {
  if (!session_) return;
  if (onSent) onSent(body);
  later({[this, body] { arrive(body); }, this});
}

void MemoryConnection::arrive(const std::string& body) {
  if (session_) realm_.receive(*session_, body);
}

void MemoryConnection::deliver(std::string body) {
  const double now = loop_.clock.seconds();
  isFreeAt_ = std::max(isFreeAt_, now) + (narrow ? double(body.size()) / narrow : 0);
  later({[this, body] { onPacket(body); }, this}, isFreeAt_ - now);
}

void MemoryConnection::breakOff() {
  disconnect();
  onClose(1);
}

Server::Server(std::string accountFile, const Place& place) : realm_(std::move(accountFile)) {
  {
    const std::lock_guard lock(mutex_);
    realm_.isServed = true;
  }
  port_ = tcp_.listen(place.address, place.port, [this](std::shared_ptr<engine::Tcp::Socket> socket) {
    const std::weak_ptr<engine::Tcp::Socket> peer = socket;
    const std::shared_ptr<Session> session = realm_.enter([peer](std::string body) {
      if (const auto open = peer.lock()) open->send(std::move(body));
    });
    session->from = socket->from();
    session->kept<Line>().visitor = socket;
    return engine::Tcp::Events{
        .onConnect = [](int) {},
        .onClose =
            [this, session](int) {
              {
                const std::lock_guard lock(mutex_);
                session->end();  // it may decide the player's battle, and nobody else may come for days
                hasHeard_ |= session->account != nullptr;
              }
              heard_.notify_one();
            },
        .onPacket =
            [this, session, peer](std::string body) {
              {
                const std::lock_guard lock(mutex_);
                realm_.receive(*session, body);
                if (const auto open = peer.lock()) look(*open, *session, body);
                hasHeard_ |= session->account != nullptr;
              }
              heard_.notify_one();
            },
    };
  });
}

// The server does not go on for as long as somebody talks, but what the host has just ordered still arrives.
Server::~Server() {
  std::this_thread::sleep_for(FOR_LAST_ORDERS);
  tcp_.end();
}

void Server::setObeys(bool on) {
  const std::lock_guard lock(mutex_);
  realm_.obeys = on;
}

void Server::setRoom(size_t players) {
  const std::lock_guard lock(mutex_);
  realm_.room = players;
}

void Server::setPlayMoney(uint32_t dollars) {
  const std::lock_guard lock(mutex_);
  realm_.playMoney = dollars;
}

void Server::setInvitation(const std::string& word) {
  const std::lock_guard lock(mutex_);
  realm_.invitation = word;
}

void Server::setOut(const std::vector<std::string>& all) {
  const std::lock_guard lock(mutex_);
  if (std::exchange(realm_.out, all) != all) putOut(realm_);
}

void Server::keepSaving(std::stop_token end) {
  std::unique_lock lock(mutex_);
  std::chrono::milliseconds rest(0);
  Clock::time_point forBuyers;  // when a purchase may have the accounts copied again
  const auto isAwaited = [this] { return !realm_.awaited.empty(); };
  while (heard_.wait(lock, end, [this] { return hasHeard_; }) && !end.stop_requested()) {  // the realm saves at its end
    if (heard_.wait_for(lock, end, SAVED_AFTER + rest, isAwaited))  // one change seldom comes alone
      heard_.wait_until(lock, end, forBuyers, [] { return false; });
    hasHeard_ = false;
    for (Realm::Awaited& each : realm_.awaited) each.isWritten = true;
    const auto begins = Clock::now();
    engine::Value kept = realm_.written();
    const auto copied = Clock::now();
    forBuyers = copied + std::min<Clock::duration>(TIMES_THE_COPY * (copied - begins), LONGEST_FOR_BUYERS);
    lock.unlock();  // the rest takes longer, and nobody has to wait for it
    const std::string accounts = inRows(std::exchange(kept, {}));
    rest = std::min(std::chrono::milliseconds(accounts.size() / BYTES_A_MILLISECOND), LONGEST_REST);
    const bool saved = realm_.save(accounts);
    lock.lock();
    if (!saved && realm_.isSaved)
      for (Session* player : realm_.players)
        if (!findBy(realm_.awaited, &Realm::Awaited::player, player)) player->result(RESULT_NOT_SAVED);
    realm_.tellOfSaving(saved);
    realm_.isSaved = saved;
    heard_.wait_for(lock, end, saved ? SAVED_AFTER : TRIED_AGAIN_AFTER, [] { return false; });
    hasHeard_ |= !saved && !end.stop_requested();
  }
}

// Much happens in each third or fifth second of the clock, so none may be left out. A beat in the middle of its second
// falls into no other one when it comes a little late, or early because somebody has just set the clock right.
void Server::keepBeating(std::stop_token end) {
  using namespace std::chrono;
  constexpr milliseconds MIDDLE(500), EARLY(10);
  std::condition_variable_any next;
  std::unique_lock lock(mutex_);
  for (int beats = 1; !end.stop_requested(); ++beats) {
    const auto since = system_clock::now() - MIDDLE;
    next.wait_for(lock, end, floor<seconds>(since + EARLY) + seconds(1) - since, [] { return false; });
    realm_.beat();
    const bool isStill = std::ranges::none_of(realm_.players, [](Session* player) { return stayOf(*player); });
    if (beats % (isStill ? SAVED_WHEN_STILL : SAVED_AT_LEAST) || realm_.players.empty()) continue;
    hasHeard_ = true;  // much happens by itself, too, mostly to who takes part in something
    heard_.notify_one();
  }
}

}  // namespace realm
