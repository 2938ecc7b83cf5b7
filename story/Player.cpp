/*
 * Drives a client with scripted input and gathers what it sends, logs and shows. An action such as
 * a press clears the `sent` and `log` lists, looks up its control in the tree of the GUI, feeds
 * touches to the engine and lets time pass, so that the lists then tell of that action. Several
 * players can share one realm: the first owns it, and also keeps the others and the one who is
 * acting. They take turns in one process, so an engine is resumed before its player goes on.
 */
#include "story/Player.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <regex>

#include "engine/core/Format.h"
#include "engine/core/Turns.h"
#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "engine/net/Network.h"
#include "game/logic/login/Secrets.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "launch/Launcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/net/MessageFactory.h"
#include "launch/ui/LaunchScreens.h"
#include "realm/item/Bag.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "story/Changes.h"
#include "story/Connection.h"
#include "story/Reading.h"

namespace story {

using namespace engine;

Player::Player(std::string data, std::string writable)
    : Player(std::move(data), std::move(writable), ACCOUNT, nullptr) {
  // The realm takes its time from the first player's clock, whoever else plays on it.
  realm.now = [this] { return engine.clock.calendarSeconds(); };
}

Player::Player(const std::string& name, Player& first)
    : Player(first.engine.setup.bundle, first.engine.setup.writable + name + "/", name, &first) {
  // The constructor that this one delegates to has set the clock to START, so a latecomer has to
  // catch up with the time that has passed for the first player.
  engine.clock.advance(first.engine.clock.seconds());
  isTerse = first.isTerse;
  knowsOurs = first.knowsOurs;
}

// Without a first player this one makes the realm himself. `ownRealm_` stands first in the class
// because members are initialised in the order of their declaration, and `realm` refers to it; for
// the same reason it is destroyed last.
Player::Player(std::string data, std::string writable, std::string account, Player* first)
    : ownRealm_(first ? nullptr : std::make_unique<realm::Realm>()),
      accountName(std::move(account)),
      engine({.bundle = std::move(data), .writable = std::move(writable)}),
      realm(first ? first->realm : *ownRealm_),
      listener_([this](LogLevel level, std::string_view text) {
        if (Loop::current() != &engine) return;  // another player's
        log.emplace_back(text);
        if (level == LogLevel::Error || level == LogLevel::Assert ||
            (hasOwnTables && text.find(" has no column ") != text.npos))
          errors.emplace_back(text);
      }),
      first_(first ? *first : *this) {
  setenv("TZ", "UTC", 1);  // the realm reads its hours off the calendar of this machine
  tzset();
  engine.clock.stop(START);
  engine.device.setSdk("language", "en");
  // This bound is shared by all realms, so it is lowered here but not raised: a smaller value that
  // is set already stays.
  realm::Realm::earliest = std::min(realm::Realm::earliest, START - realm::DAY);
  // Runs for each connection that the client opens. `connection_` then points to the newest one,
  // and that is what deliver(), delayPackets() and breakConnection() work on.
  engine.network.makeConnection = [this]() -> Own<Connection> {
    Own<realm::MemoryConnection> made = connectionOf(*this);
    made->onSent = [this](const std::string& body) { noteSent(body); };
    connection_ = made;
    return made;
  };
}

// The client leaves while the realm that it talks to is still there.
Player::~Player() {
  while (!others_.empty()) others_.pop_back();
  // The destructors of the others have resumed their own engines, so this one has to be made
  // current again before its client goes. The client is released within a call of the engine;
  // afterwards the pointer merely gives it up, so that it isn't destroyed a second time.
  resume(engine);
  engine.call("end", [this] { release(engine.client.get()); });
  (void)engine.client.release();
}

// May be called on any player, since the list and the actor are looked up in the first one. The
// hero's name "Rowan" is turned into the account "sample"; the others have one name for both.
Player& Player::actor(const std::string& name) {
  const auto everybody = this->everybody();
  const auto known = std::ranges::find(everybody, name == HERO ? ACCOUNT : name, &Player::accountName);
  // `everybody` is a copy, so `known` and the end that it is compared with stay valid while
  // `others_` grows.
  if (known == everybody.end()) first_.others_.push_back(std::unique_ptr<Player>(new Player(name, first_)));
  first_.actor_ = known == everybody.end() ? first_.others_.back().get() : *known;
  resume(first_.actor_->engine);
  return *first_.actor_;
}

std::vector<Player*> Player::everybody() const {
  std::vector<Player*> all{&first_};
  for (const auto& other : first_.others_) all.push_back(other.get());
  return all;
}

// Everybody's time goes on, frame by frame.
void Player::wait(double seconds) {
  // A player who is alone passes the time in one go. Otherwise all advance in steps of a sixtieth
  // of a second, so that none gets further ahead than a frame: wait(0.05) takes three rounds. The
  // bound of 1e-9 keeps a rounding remainder from adding a round.
  constexpr double FRAME = 1.0 / 60;
  if (first_.others_.empty()) return engine.pass(seconds);
  for (double left = seconds; left > 1e-9; left -= FRAME)
    for (Player* each : everybody()) {
      resume(each->engine);
      each->engine.pass(std::min(left, FRAME));
    }
  // The loop ends with the engine of the last player, while the caller goes on with this one.
  resume(engine);
}

void Player::skip(double seconds) {
  for (Player* each : everybody()) each->engine.clock.advance(seconds);
}

void Player::begin() {
  sent.clear();
  log.clear();
}

// The id comes first in the packet and has to be read before unpack(), which goes on from there
// with the same reader.
void Player::noteSent(const std::string& body) {
  NetPackReader reader(body);
  const auto kind = MessageKinds::all().find(reader.ReadUShort());
  const auto message = kind->second.make(kind->first);
  message->unpack(reader);
  sent.push_back({kind->second.name, message->fields()});
}

void Player::startLauncher() { startClient(engine); }

void Player::startLogin() {
  Run::replace(engine);
  engine.call("start", [this] {
    SdkHelper::getInstance().setServerConfig("servers", readJson(servers).value());
    launcher().GAME_GUIDE = isGuided;
    ui_launch_init();  // as the launcher leaves things
    SetRichDisplayerWrapWord(true);
    StartGame();
  });
  wait(0.1);
}

void Player::startGame(bool withSampleHero) {
  if (withSampleHero) {
    auto& hero = account().part<realm::Hero>();
    if (hero.name.empty()) hero.name = &first_ == this ? HERO : accountName;
    // Three days are 259200 seconds, so the hero was made at 1699740800. The name above is filled
    // in only if a story hasn't chosen one.
    hero.createTime = START - 3 * 86400;
  } else {
    realm.account(accountName);  // a story may give it something before there is a hero
  }
  startLogin();
  engine.call("login", [this] { LoginSystem::getInstance().login(accountName); });
  wait(0.2);
  // Without the sample hero the story goes on from here by itself, as there may be nobody to enter
  // the game with.
  if (!withSampleHero) return;
  press("LoginRoleListFrame/enter");
  wait(0.5);
  // Forgets what the login has sent and logged; errors from it stay.
  begin();
}

std::vector<Control*> Player::controls(const std::string& name) const {
  return controlsCalled(engine.gui.root(), name);
}

Control& Player::control(const std::string& name) const {
  const auto found = controls(name);
  if (found.empty()) throw Failure("there is no control " + name);
  if (found.size() > 1) throw Failure(std::to_string(found.size()) + " controls are called " + name);
  return *found[0];
}

// A name that fits several controls counts as not shown, where control() would throw.
bool Player::isShown(const std::string& name) const {
  const auto found = controls(name);
  return found.size() == 1 && found[0]->isShown();
}

// Draws the picture with and without the control and compares the pixels. The check by isShown()
// comes first: it makes sure that the name is unique, so control() can't throw, and that making
// the control visible again restores what was there.
bool Player::isSeen(const std::string& name) {
  if (!isShown(name)) return false;
  Control& wanted = control(name);
  const Bitmap with = engine.picture();
  wanted.setVisible(false);
  const Bitmap without = engine.picture();
  wanted.setVisible(true);
  if (with.pixels == without.pixels) return false;
  // Only direct children of the root are windows here. One that lets touches pass can't be found
  // by a hit test, so the picture alone decides.
  const bool isWindow = wanted.parent() == &engine.gui.root();
  return !isWindow || wanted.passesTouches() || isReached(wanted);
}

// Tries a grid of points 16 apart, beginning at 8, so 8, 24, 40 and so on. A touch on anything
// inside the window counts too, because the search climbs from the control that was hit through
// its parents.
bool Player::isReached(const Control& window) const {
  constexpr float STEP = 16;
  for (float y = STEP / 2; y < engine.gui.root().h(); y += STEP)
    for (float x = STEP / 2; x < engine.gui.root().w(); x += STEP)
      for (const Control* touched = engine.gui.at({x, y}); touched; touched = touched->parent())
        if (touched == &window) return true;
  return false;
}

std::vector<Player::Target> Player::inReach() const {
  std::vector<Target> targets;
  for (const auto& frame : engine.gui.root().children()) gather(*frame, "", targets);
  return targets;
}

// Searches from the last child, which lies in front, and passes over hidden frames, the bottom and
// effect layers, and frames that the map of windows doesn't know.
std::string Player::window() const {
  const auto& frames = engine.gui.root().children();
  const auto front = std::find_if(frames.rbegin(), frames.rend(), [](const auto& child) {
    const auto* frame = dynamic_cast<const Frame*>(child.get());
    return frame && frame->isVisible() && frame->layer() != Layer::Bottom && frame->layer() != Layer::Effect &&
           WndsMap::findWndMapInfo(frame->name());
  });
  return front == frames.rend() ? "" : (*front)->name();
}

// A control that is hidden or lets touches pass ends the descent, so its children aren't listed
// either. A control is a target only if the hit test at its centre finds the control itself and
// not a child or something above it.
void Player::gather(Control& control, const std::string& around, std::vector<Target>& targets) const {
  if (!control.isVisible() || control.passesTouches()) return;
  const std::string name = around + control.name();
  const Point at = control.toScreen({control.w() / 2, control.h() / 2});
  if ((control.touches() & TOUCH_PRESS) && Rect{0, 0, 640, 960}.contains(at) && engine.gui.at(at) == &control)
    targets.push_back({name, &control, at});
  for (const auto& child : control.children()) gather(*child, name + "/", targets);
}

// Each reason why a finger can't reach the control has a Failure of its own, so that a story tells
// what stood in the way.
Point Player::centre(const std::string& name) const {
  Control& wanted = control(name);
  if (!wanted.isShown()) throw Failure(name + " is hidden");
  const Point at = wanted.toScreen({wanted.w() / 2, wanted.h() / 2});
  if (!Rect{0, 0, 640, 960}.contains(at)) throw Failure(name + " is off the screen");
  // Hitting a child is as good as hitting the control, such as a label on a button.
  for (const Control* hit = engine.gui.at(at); hit; hit = hit->parent())
    if (hit == &wanted) return at;
  // If the hit falls on a parent of the control, nothing foreign lies above it: the control is cut
  // off by the list that holds it.
  const Control* covering = engine.gui.at(at);
  for (const Control* parent = wanted.parent(); covering && parent; parent = parent->parent())
    if (parent == covering) throw Failure(name + " is scrolled out of view: drag or swipe its list");
  throw Failure(name + " cannot be touched: " + (covering ? covering->name() + " lies over it" : "it takes no touch"));
}

void Player::open(const std::string& window) {
  begin();
  engine.call("open", [&] { WngMrg::getInstance().showWindow(window); });
  wait(0.5);
}

// He looks before he touches.
Point Player::aim(const std::string& name) {
  while (engine.gui.isTooNew(centre(name))) wait(0.05);
  // Asks again, because the control may have moved while time passed.
  return centre(name);
}

void Player::press(const std::string& name) { press(aim(name)); }
// Whoever is told that he was hasty looks, and taps again.
void Player::press(Point at) {
  const auto told = [this] { return engine.gui.frame("TagTips1") ? tip(Localize_cns("TAPPED_IN_HASTE")) : 0; };
  // A tip from an earlier tap may still be there. Only a strip other than before tells that this
  // tap was too hasty: from 0 to 1 it is repeated, from 1 to 1 it isn't.
  const int before = told();
  touch(at, 0.05);
  if (!told() || told() == before) return;
  wait(0.6);
  // This touch clears `sent` again, so what the first tap sent is no longer listed.
  touch(at, 0.05);
}
void Player::hold(const std::string& name) { touch(aim(name), 0.7); }
void Player::pressTwice(const std::string& name) {
  const Point at = aim(name);
  touch(at, 0.05);
  // The second touch clears `sent`, so the messages of the first are set aside and then put back
  // in front, in the order in which they went out.
  const auto first = std::exchange(sent, {});
  touch(at, 0.05);
  sent.insert(sent.begin(), first.begin(), first.end());
}
void Player::tap(Point at) { touch(at, 0.05); }

void Player::ask(const Handler<>& device) {
  begin();
  engine.call("device", [&] { device(); });
  wait(0.05);
}

// Presses, holds and taps all end here. The time after the release lets the client act on it
// before the story looks at the result.
void Player::touch(Point at, double seconds) {
  begin();
  engine.gui.press(at);
  wait(seconds);
  engine.gui.release(at);
  wait(0.05);
}

// Only the start has to be within reach of a finger; the target must exist, but may be covered.
void Player::drag(const std::string& name, const std::string& to) {
  const Point from = aim(name);
  Control& target = control(to);
  swipe(from, target.toScreen({target.w() / 2, target.h() / 2}));
}

void Player::swipe(Point from, Point to) {
  begin();
  engine.gui.press(from);
  // Ten moves of 0.02 seconds make a swipe of 0.2 seconds. From x = 100 to x = 300 the finger
  // stops at 120, 140 and so on, and the last move ends exactly at `to`.
  for (int i = 1; i <= 10; ++i) {
    engine.gui.move({from.x + (to.x - from.x) * float(i) / 10, from.y + (to.y - from.y) * float(i) / 10});
    wait(0.02);
  }
  engine.gui.release(to);
  wait(0.05);
}

void Player::type(const std::string& name, const std::string& text) {
  press(name);
  // Backspace deletes what stands before the cursor, so the cursor has to be at the end for the
  // loop below to empty the field.
  engine.gui.moveCursor(Gui::TO_THE_END);
  const auto* edit = dynamic_cast<const Edit*>(&control(name));
  if (!edit) throw Failure(name + " is no edit");
  while (!edit->text().empty()) engine.gui.backspace();
  engine.gui.type(text);
}

bool showsCode(const std::string& text) {
  // Finds "%d", "%5.2f" and "%{" anywhere, but "#nor" only at the beginning; "100%" doesn't match.
  static const std::regex codes("%[0-9.]*[dsf]|%\\{|^#nor");  // a word in the middle may be quoted
  return std::regex_search(text, codes);
}

std::string Player::shownText(const std::string& name) const { return textOf(control(name)); }

std::map<int, std::string> Player::tips() const {
  std::map<int, std::string> tips;
  for (int i = 1; i <= 5; ++i)
    if (const std::string strip = "TagTips" + std::to_string(i); isShown(strip)) tips[i] = shownText(strip + "/msg");
  return tips;
}
// The strips are searched in rising order, so the lowest one wins if two say the same.
int Player::tip(const std::string& text) const {
  for (const auto& [strip, tip] : tips())
    if (tip == text) return strip;
  return 0;
}

std::map<std::string, std::string> Player::read(const std::string& window) const {
  const Control* frame = engine.gui.frame(window);
  return frame ? textsOf(*frame) : std::map<std::string, std::string>();
}

std::string Player::named(std::string fields) const {
  constexpr std::string_view PLACE = "$hero";
  const std::string id = std::to_string(realm::heroIdOf(accountName));
  // The search goes on from the place just filled. It comes to an end because the digits of a
  // number can't contain the mark.
  for (size_t at = fields.find(PLACE); at != fields.npos; at = fields.find(PLACE, at))
    fields.replace(at, PLACE.size(), id);
  return fields;
}

void Player::deliver(const std::string& name, const std::string& fields) {
  begin();
  if (!isConnected()) throw Failure("there is no connection");
  connection_->deliver(packetOf(name, named(fields)));
  wait(0.1);
}

// Counts the goods in the bag, the gifts and money in letters, and the stocks of the rest of the
// account. With 5 of an entry in the bag and 3 in a letter, `things` says 8.
Player::Wealth Player::wealth() {
  Value kept = account().save();
  std::vector<MailRecord> letters;
  fromValue(kept["mail"]["mails"], letters);
  // Both are counted on their own, so they are taken out before stocks() runs, or they could count
  // twice. The letters have to be read before this.
  for (const char* told : {"bag", "mail"}) kept.names().erase(told);
  Wealth all{account().part<realm::Bag>().wealth(), stocks(kept)};
  for (const MailRecord& letter : letters) {
    // What came with this letter has been taken already and is counted where it went.
    if (letter.status == ReadedGot) continue;
    for (const Prize& gift : letter.item) all.things[gift.entry] += gift.count;
    for (const Price& money : letter.momey) all.things[money.item()] += money.amount;
  }
  return all;
}

std::unique_ptr<realm::Session> Player::enter(realm::Realm& there, const std::string& name) {
  // This session has no client, so whatever the realm answers is dropped.
  auto session = there.enter([](const std::string&) {});
  C2G_LOGIN login{.account = name};
  if (name == ACCOUNT)  // it opens with the secret that his client has
    engine.call("story", [&] { login.secret = secretOf(name, LoginSystem::getInstance().server(), nullptr); });
  there.receive(*session, packetOf("C2G_LOGIN", writeJson(toValue(login))));
  there.receive(*session, packetOf("C2G_CREATE_ROLE", format(R"({"name": "%s"})", name)));
  there.receive(*session, packetOf("C2G_ENTER_GAME", ""));
  return session;
}

void Player::letNeighbour(const std::string& name, const std::string& message, const std::string& fields) {
  begin();
  // The session is kept under the neighbour's name, so he logs in for his first message and not
  // again until endNeighbour() has dropped him.
  auto& session = neighbours_[name];
  if (!session) session = enter(realm, name);
  realm.receive(*session, packetOf(message, named(fields)));
  wait(0.1);
}

// The delay is set on the present connection and isn't carried over to the next one; after a
// reconnect it has to be set again. The same holds for narrowLine().
void Player::delayPackets(double seconds) {
  if (!isConnected()) throw Failure("there is no connection");
  connection_->delay = seconds;
}

void Player::narrowLine(double bytes) {
  if (!isConnected()) throw Failure("there is no connection");
  connection_->narrow = bytes;
}

void Player::breakConnection() {
  begin();
  if (!isConnected()) throw Failure("there is no connection");
  // Breaks off within a call of the engine, and then gives the client a moment to notice.
  engine.call("connection", [this] { connection_->breakOff(); });
  wait(0.1);
}

}  // namespace story
