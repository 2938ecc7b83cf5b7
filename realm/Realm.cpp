#include "realm/Realm.h"

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <functional>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/net/Login.h"
#include "game/net/Pieces.h"
#include "game/net/Voice.h"
#include "launch/Build.h"
#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/Every.h"
#include "realm/Pause.h"
#include "realm/Rows.h"
#include "realm/login/Queue.h"
#include "realm/people/Absence.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/ForRealm.h"
#include "rules/HomePage.h"
#include "rules/Voice.h"

namespace realm {

namespace {

constexpr size_t AT_ONCE = 64 << 10;        // bytes that others may make a player hear between two beats
constexpr size_t LISTS_AT_ONCE = 16 << 10;  // of these, for what the next beat could tell as well: ByBeat.h

constexpr int64_t LONGEST_DOUBT = 300;  // seconds, until a clock that seems to be wrong counts as it stands
constexpr int64_t A_NUDGE = 60;         // by which clocks are put right while they run

constexpr auto EARLIER = ".earlier";  // the accounts as they were before they were saved last
constexpr auto DAMAGED = ".damaged";  // there may be something in it still

// The beginnings with names of their own that an account has been given.
struct Begun {
  static constexpr auto NAME = "begun";
  std::vector<std::string> named;
  FIELDS(named)
};

// What the player has been told while he is connected.
struct Sent {
  explicit Sent(Session&) {}
  int packets = 0;
  size_t ofOthers = 0;                                // bytes since the last beat that others have made him hear
  size_t ofLists = 0;                                 // of these, what the next beat could have told as well
  std::vector<std::pair<std::string, int64_t>> news;  // that he has just read, by who has caused it, and when
  std::map<std::pair<uint16_t, int64_t>, std::string> late;
};

struct LastBeat {
  explicit LastBeat(Session& session) : at(session.realm.now() - 1) {}
  int64_t at;
};

// How far the player has come. Nobody plays past the queue, or beside another device that has his account.
Heard stageOf(Session& session) {
  if (!session.account) return Heard::AT_ONCE;
  return session.realm.players.contains(&session) ? Heard::IN_GAME : Heard::AFTER_LOGIN;
}

// Whatever is done with a text takes the longer, the longer it is, and everybody waits meanwhile. So texts are measured
// first: what players write on a page is the longest. A message as a whole has a limit, too, for a long list takes its
// time already while it is measured.
bool isLong(const engine::Value& said) {
  return said.text().size() > LONGEST_NOTE || std::ranges::any_of(said.items(), isLong) ||
         std::ranges::any_of(said.names(), [](const auto& field) { return isLong(field.second); });
}
bool saysTooMuch(uint16_t id, engine::NetPackReader message) {
  if (id == messageIdOf<C2G_CHANNEL_VOICE>) return message.left() > LONGEST_CLIP + LONGEST_NOTE;
  const MessageKinds::Kind* kind = valueAt(MessageKinds::all(), id);
  if (message.left() <= LONGEST_NOTE || !kind) return false;
  if (message.left() > LONGEST_MESSAGE) return true;
  const auto said = kind->make(id);
  said->unpack(message);
  return isLong(said->fields());
}

bool isThere(const std::string& file) {
  std::error_code error;
  return std::filesystem::exists(file, error);
}

// A new file takes the place of the one that a link leads to, so that it stays as it is. Some disks know no links, and
// a full one cuts the copy short, not the earlier accounts.
void keepEarlier(const std::string& file) {
  std::error_code error;
  const std::string copy = file + EARLIER + ".new";
  std::filesystem::remove(copy, error);
  std::filesystem::create_hard_link(file, copy, error);
  if (error) std::filesystem::copy_file(file, copy, std::filesystem::copy_options::overwrite_existing, error);
  if (!error) std::filesystem::rename(copy, file + EARLIER, error);
  std::filesystem::remove(copy, error);  // two links to one file are not renamed
}

}  // namespace

Session::Session(Realm& r, std::function<void(std::string body)> out) : realm(r), out_(std::move(out)) {}
Session::~Session() { end(); }
std::shared_ptr<void>& Session::keptAt(const void* key) { return kept_[key]; }

std::map<uint16_t, std::function<int64_t(const std::string& body)>>& Session::byBeat() {
  static std::map<uint16_t, std::function<int64_t(const std::string& body)>> messages;
  return messages;
}

void Session::run(const std::string& what, const std::function<void()>& answer) {
  Session* const before = std::exchange(realm.heard, this);
  realm.run(what, answer);
  realm.heard = before;
}

void Session::tell(std::string body) {
  Sent& sent = kept<Sent>();
  ++sent.packets;
  if (realm.heard != this) sent.ofOthers += body.size();
  const uint16_t id = engine::NetPackReader(body).ReadUShort();
  if (const auto* which = valueAt(byBeat(), id)) {
    const bool isOfOthers = realm.heard != this;
    const bool waits = isOfOthers && (sent.ofOthers > AT_ONCE || sent.ofLists > LISTS_AT_ONCE);
    if (isOfOthers && !waits) sent.ofLists += body.size();
    if (waits || !sent.late.empty()) {
      const std::pair about(id, (*which)(body));
      sent.late.erase(about);
      if (waits) return void(sent.late.emplace(about, std::move(body)));
    }
  }
  out_(std::move(body));
}

bool isLate(Session& session, uint16_t message) {
  const auto& late = session.kept<Sent>().late;
  return std::ranges::any_of(late, [message](const auto& each) { return each.first.first == message; });
}

bool hasRoomFor(Session& session, size_t bytes) {
  return session.realm.heard == &session || session.kept<Sent>().ofOthers + bytes <= AT_ONCE;
}

void Session::hearTheRest() {
  Sent& sent = kept<Sent>();
  sent.ofOthers = 0;
  for (auto& [about, body] : std::exchange(sent.late, {})) {
    sent.ofOthers += body.size();
    out_(std::move(body));
  }
  sent.ofLists = sent.ofOthers;
}

void Session::end() {
  if (std::exchange(ended_, true)) return;
  realm.players.erase(this);
  std::erase(realm.queue, this);
  std::erase_if(realm.awaited, [this](const Realm::Awaited& each) { return each.player == this; });
  if (account && !part<Hero>().name.empty())  // who has only looked at the login leaves the accounts as they are
    for (const Unasked& part : Farewell::all()) realm.run(part.name, [&] { part.run(*this); });
  while (!kept_.empty()) kept_.extract(kept_.begin());
}

std::map<uint16_t, Answer::Entry>& Answer::all() {
  static std::map<uint16_t, Entry> answers;
  return answers;
}
void Answer::add(uint16_t id, Entry entry) {
  if (all().emplace(id, std::move(entry)).second) return;
  std::fprintf(stderr, "two answers hear the message %d\n", id);
  std::exit(1);
}

std::vector<Beginning::Entry>& Beginning::all() {
  static std::vector<Entry> beginnings;
  return beginnings;
}

Unasked::Unasked(void (*function)(Session&), const char* when, const std::source_location& at) : run(function) {
  const std::string_view file = at.file_name();
  name = std::string(when) + ' ' + std::string(file.substr(file.rfind('/') + 1)) + ':' + std::to_string(at.line());
}

std::vector<Unasked>& Welcome::all() {
  static std::vector<Unasked> greetings;
  return greetings;
}

std::vector<Unasked>& Farewell::all() {
  static std::vector<Unasked> partings;
  return partings;
}

std::vector<Corrected::Correct>& Corrected::all() {
  static std::vector<Correct> corrections;
  return corrections;
}

std::vector<Unasked>& Beat::all() {
  static std::vector<Unasked> beats;
  return beats;
}

// Whoever makes another player read line upon line would cover his screen: the first ones have told him.
void Session::result(int code, std::vector<std::string> arguments) {
  // Whoever has gone reads it as he comes back.
  if (ended_) return tellHero(realm, heroIdOf(name), code, std::move(arguments));
  constexpr int64_t A_WHILE = 10;  // seconds
  constexpr int LINES = 10;
  if (realm.heard && realm.heard != this) {
    auto& news = kept<Sent>().news;
    std::erase_if(news, [now = realm.seconds()](const auto& line) { return now - line.second >= A_WHILE; });
    if (std::ranges::count(news, realm.heard->name, &std::pair<std::string, int64_t>::first) >= LINES) return;
    news.emplace_back(realm.heard->name, realm.seconds());
  }
  send(G2C_RESULT{code, std::move(arguments)});
}

int64_t Realm::earliest = MADE_AT - DAY;  // every player's midnight comes within a day of that one

// The files stay as they are until something new is to be saved. Whoever ends this realm before that, in whatever way,
// finds the same heroes at the next start, and is told of the loss there.
Realm::Realm(std::string file) : now([] { return int64_t(std::time(nullptr)); }), file_(std::move(file)) {
  saved_ = inRows(written());  // while nobody has played here, there is nothing to save
  const bool hasEarlier = !file_.empty() && isThere(file_ + EARLIER);  // then somebody has
  if (isThere(file_) ? load(file_) : !hasEarlier) return;
  loss = hasEarlier && load(file_ + EARLIER) ? RESULT_EARLIER_ACCOUNTS : RESULT_DAMAGED_ACCOUNTS;
  saved_ = inRows(written());
}

// Reads the accounts of a file; false when it is damaged. It may be empty only where nobody has played yet. Accounts
// without a hero are left out: their players begin anew.
bool Realm::load(const std::string& file) {
  std::error_code error;
  if (!std::filesystem::is_regular_file(file, error)) return true;
  auto value = engine::readJson(engine::readFile(file).value_or(""));
  if (!value || !value->isTable() || (value->names().empty() && isThere(file_ + EARLIER))) {
    std::fprintf(stderr, "realm: %s cannot be read; it will be kept as %s%s\n", file.c_str(), file.c_str(), DAMAGED);
    damaged_.push_back(file);
    return false;
  }
  saved_ = inRows(*value);  // earlier versions had all in one
  for (auto& [name, account] : value->names())
    if (name.empty() || account["hero"]["name"] != engine::Value(""))
      accounts_[name].load(std::move(account));
    else
      closeAccount(*this, name);
  return true;
}

std::tm Realm::localTime() const { return localTimeAt(now()); }
int64_t Realm::today() const { return dayAt(now()); }
int64_t Realm::week() const { return weekOf(today()); }
bool Realm::isToday(int64_t day) const { return day == today() || day == today() + 1; }
bool Realm::isNewDay(int64_t& day) const { return hasBegun(day, today()); }
bool Realm::isNewWeek(int64_t& week) const { return hasBegun(week, this->week()); }

Then::Then(Realm& realm) : realm_(realm), clock_(realm.now), wasStill_(std::exchange(realm.isStill_, true)) {
  at(clock_());
  if (!wasStill_) at(realm.readClock());
}
Then::~Then() {
  realm_.now = clock_;
  realm_.isStill_ = wasStill_;
}
void Then::at(int64_t time) const {
  realm_.now = [time] { return time; };
}

int64_t Realm::lastKnown() {
  const bool isUnused = accounts_.empty();  // and stays so: else there would be something to save
  return latest_ < NEVER ? latest_ : isUnused ? 0 : lastPlayed(*this);
}
bool Realm::mayBeLate() const { return seconds_ < late_.until; }
int64_t Realm::contestTime() const { return mayBeLate() ? late_.before : now(); }

// Gives the time that counts. The clock may have been ahead until a moment ago, also when the realm starts.
int64_t Realm::readClock() {
  const int64_t time = now(), passed = std::max<int64_t>(time - std::exchange(seen_, time), 0);
  seconds_ += passed;
  if (time < earliest) return guess(time, passed);
  guesses = false;
  waited_ = 0;
  if (time >= late_.before) late_ = {};
  if (const int64_t before = lastKnown(); time + A_NUDGE < before && !mayBeLate())
    late_ = {.until = seconds_ + LONGEST_DOUBT, .before = before};
  if (time < std::exchange(latest_, time))
    for (auto& [name, account] : accounts_)
      for (const auto& correct : Corrected::all()) run("correction", [&] { correct(account, time); });
  return time;
}

// Most clocks that have forgotten the year learn it within a minute. Until then time goes on from where it was when
// somebody played last: so no contest, auction or day ends for those who play meanwhile. A clock that learns nothing
// counts as it stands.
int64_t Realm::guess(int64_t shown, int64_t passed) {
  if (passed < LONGEST_DOUBT) waited_ += passed;  // else it has leapt from one wrong year to another
  if (!guesses) known_ = lastKnown();
  guesses = known_ && waited_ < LONGEST_DOUBT;
  return guesses ? known_ + waited_ : shown;
}

Realm::~Realm() { save(inRows(written())); }

engine::Value Realm::written() const {
  engine::Value all = engine::Value::record({});
  for (const auto& [name, account] : accounts_) all.names()[name] = account.save();
  return all;
}

bool Realm::save(const std::string& accounts) {
  if (file_.empty() || accounts == saved_) return true;
  std::error_code error;
  for (const std::string& each : std::exchange(damaged_, {})) std::filesystem::rename(each, each + DAMAGED, error);
  keepEarlier(file_);
  if (!engine::writeFile(file_, accounts)) {
    std::fprintf(stderr, "realm: %s cannot be written; it keeps what it held\n", file_.c_str());
    return false;
  }
  saved_ = accounts;
  return true;
}

void Realm::whenSaved(Session& session, std::function<void(bool saved)> tell) {
  awaited.push_back({&session, std::move(tell)});
  if (isServed) return;
  awaited.back().isWritten = true;
  tellOfSaving(save(inRows(written())));
}

void Realm::tellOfSaving(bool saved) {
  const auto rest = std::ranges::stable_partition(awaited, std::not_fn(&Awaited::isWritten));
  const std::vector<Awaited> told(std::make_move_iterator(rest.begin()), std::make_move_iterator(rest.end()));
  awaited.erase(rest.begin(), rest.end());
  for (const Awaited& each : told) {
    run("saving", [&] { each.tell(saved); });
    if (each.message) each.player->send(G2C_ANSWERED{each.message});
  }
}

Account& Realm::account(const std::string& name) { return begin(name, false); }
Account& Realm::sample(const std::string& name) { return begin(name, true); }

Account& Realm::begin(const std::string& name, bool isSample) {
  Account& account = accounts_[name];
  if (std::exchange(account.begun, true)) return account;
  std::vector<std::string>& begun = account.part<Begun>().named;
  const auto giveWhatLacks = [&](bool ofSample) {
    std::vector<const Beginning::Entry*> lacking;
    for (const Beginning::Entry& beginning : Beginning::all())
      if (beginning.isSample == ofSample &&
          (beginning.name == beginning.part ? !account.has(beginning.part) : !contains(begun, beginning.name)))
        lacking.push_back(&beginning);
    for (const Beginning::Entry* beginning : lacking) {
      beginning->give(account);
      if (beginning->name != beginning->part) begun.push_back(beginning->name);
    }
  };
  if (isSample) giveWhatLacks(true);
  giveWhatLacks(false);
  account.forgetFile();
  return account;
}

Account& Realm::common() { return accounts_[""]; }

std::unique_ptr<Session> Realm::enter(std::function<void(std::string body)> out) {
  return std::make_unique<Session>(*this, std::move(out));
}

void Realm::receive(Session& session, const std::string& body) {
  const Then then(*this);
  awake(*this);
  if (session.hasEnded()) return;
  answered_ = &session;
  run("packet", [&] {
    engine::NetPackReader reader(body);
    const uint16_t id = reader.ReadUShort();
    const auto answer = Answer::all().find(id);
    const bool isKnown = answer != Answer::all().end();
    const size_t saving = awaited.size();
    const std::string what = "message " + std::to_string(id) + (session.from.empty() ? "" : " from " + session.from);
    if (!isKnown) complain("nobody answers " + what);
    if (isKnown && answer->second.from <= stageOf(session)) {
      bool isDone = false;
      const int before = session.kept<Sent>().packets;
      session.run(what, [&] {
        if (saysTooMuch(id, reader)) return;
        const char* const* gate = valueAt(gates(), id);
        if (!gate || mayUse(session, *gate)) answer->second.run(session, reader);
        isDone = true;
      });
      // Nobody waits for ever, or presses again and again.
      if (!isDone)
        session.result(RESULT_STUMBLED);
      else if (answer->second.isOrder && session.kept<Sent>().packets == before)
        session.result(RESULT_NO_EFFECT);
    }
    // The last word in any case: until it comes, the player waits. What has to be saved first is answered then.
    if (awaited.size() > saving)
      awaited.back().message = id;
    else
      session.send(G2C_ANSWERED{id});
  });
  answered_ = nullptr;
}

void Realm::beat() {
  const Then then(*this);
  awake(*this);
  run("queue", [this] { letIn(*this); });
  for (Session* player : players) {
    for (const Unasked& live : Beat::all()) player->run(live.name, [&] { live.run(*player); });
    player->hearTheRest();
    player->kept<LastBeat>().at = now();
  }
}

bool isTimeFor(Session& session, int64_t every) {
  return session.realm.now() / every != session.kept<LastBeat>().at / every;
}

bool isFirstInBeat(const Session& session) { return &session == *session.realm.players.begin(); }

void Realm::run(const std::string& what, const std::function<void()>& answer) {
  const ForRealm work(isServed ? &secrets : nullptr);
  const Then then(*this);
  try {
    answer();
  } catch (const std::exception& fault) {
    complain(what + ": " + fault.what());
  }
}

// A client can cause any number of complaints, and the log lies on the disk.
void Realm::complain(const std::string& what) {
  constexpr int MOST = 60, MINUTE = 60;
  if (seconds_ - complained_.since >= MINUTE) complained_ = {seconds_, 0};
  if (complained_.lines++ < MOST) engine::log(engine::LogLevel::Error, "realm: " + what);
}

}  // namespace realm
