/*
 * Plays stories, files of lines that each begin with a word which acts on the player or checks
 * what he sees. playStory makes the player and sends the file through playLines, which hands each
 * line to playLine; there the word is looked up in the table that the Word objects fill, and
 * called for the current actor. A check that fails throws, playLines adds the file and the line,
 * and guarded turns the exception into the text that the caller gets. After the last line come the
 * ledgers, the balance and the return of the player, in this order.
 */
#include "story/Story.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <filesystem>
#include <fstream>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/gui/Gui.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "story/Changes.h"
#include "story/Player.h"
#include "story/Word.h"

namespace story {
namespace {

using namespace engine;
using namespace std::string_literals;

constexpr auto QUESTION = "ConfirmFrame";

// A text as the player reads it, without its mark-up.
std::string plain(const std::string& text) {
  // Only runs of text and line breaks survive. The words `text`, `tip` and `question` send the
  // wanted text through here before they compare it.
  std::string read;
  for (const RichRun& run : XmlConverter::parseText(text)) {
    if (run.kind == RichRun::Kind::Text) read += run.text;
    if (run.kind == RichRun::Kind::Break) read += '\n';
  }
  return read;
}

// Every field that is named has the value that is named.
bool holds(const Value& fields, const Value& wanted) {
  // A match in part: the loops follow what is wanted and ignore what else the fields have. Wanted
  // {"id": 5} holds for {"id": 5, "count": 2} but not for {"id": 6}. Items of a list are compared
  // by their place, so [1] holds for [1, 2] and not for [2, 1].
  for (const auto& [name, value] : wanted.names())
    if (!holds(fields[name], value)) return false;
  for (size_t i = 0; i < wanted.items().size(); ++i)
    if (!holds(fields[i], wanted[i])) return false;
  // A table has nothing left to compare after the loops above. Anything else must be equal, as a
  // value or at least as a number.
  return wanted.isTable() || fields == wanted || (fields.isNumber() && fields.number() == wanted.number(-1e300));
}

// What the player does not see tells him nothing.
const Control& seen(const Player& player, const std::string& name) {
  const Control& control = player.control(name);
  expect(control.isShown(), name + " is not shown");
  return control;
}

// A place on the screen.
Point point(Line& line) {
  const float x = float(line.number());
  return {x, float(line.number())};
}

// Each entry puts itself into the shared table when it is constructed, so a new word needs no
// other registration. The lambdas cannot capture anything, because Play is a plain function
// pointer; whatever a word needs has to come from the player or the line.
const Word WORDS[] = {
    // how it begins
    {"player",  // does what follows
     [](Player& p, Line& l) { p.actor(l.word()); }},
    {"launcher", [](Player& p, Line&) { p.startLauncher(); }},
    {"game", [](Player& p, Line&) { p.startGame(); }},
    {"login",  // at the title screen
     [](Player& p, Line&) { p.startLogin(); }},
    {"newcomer", [](Player& p, Line&) { p.startGame(false); }},
    {"guided",  // a newcomer whom the guide awaits
     [](Player& p, Line&) {
       // Set before the start, so that the game already finds it; the start itself is the one of
       // `newcomer`.
       p.isGuided = true;
       p.startGame(false);
     }},
    {"hero",  // a property of the hero, on the realm's side
     [](Player& p, Line& l) {
       const std::string name = l.word();
       const auto value = readJson(l.rest());
       expect(value.has_value(), "the value is not JSON");
       const int currency = realm::currencyOf(name);
       auto& bag = p.account().part<realm::Bag>();
       // The bag takes a change and not a total: with 300 in it, a wanted 1000 earns 700 and a
       // wanted 100 earns -200. A currency ends here and does not reach the fields of the hero.
       if (currency) return bag.earn(currency, value->whole() - bag.money(currency));
       auto& hero = p.account().part<realm::Hero>();
       // The name must be among the fields that the hero is written with, so a slip in the story
       // fails here, before fromValue is asked.
       expect(toValue(hero).names().contains(name), "no hero has a " + name);
       fromValue(Value::record({{name, *value}}), hero);
     }},
    // what the player does
    {"open", [](Player& p, Line& l) { p.open(l.word()); }},
    {"press", [](Player& p, Line& l) { p.press(l.word()); }},
    {"twice", [](Player& p, Line& l) { p.pressTwice(l.word()); }},
    {"tap", [](Player& p, Line& l) { p.tap(point(l)); }},
    {"swipe",
     [](Player& p, Line& l) {
       // Read into a variable first, because C++ does not fix the order in which the arguments of
       // a call are evaluated, and each read takes its numbers off the line. With both reads
       // inside the call, start and end could change places. `drag` and `type` keep the same
       // order.
       const Point from = point(l);
       p.swipe(from, point(l));
     }},
    {"hold", [](Player& p, Line& l) { p.hold(l.word()); }},
    {"drag",
     [](Player& p, Line& l) {
       const std::string from = l.word();
       p.drag(from, l.word());
     }},
    {"type",
     [](Player& p, Line& l) {
       const std::string edit = l.word();
       p.type(edit, l.text());
     }},
    {"write",  // into the edit that was touched last
     [](Player& p, Line& l) { p.engine.gui.type(l.text()); }},
    {"enter", [](Player& p, Line&) { p.engine.gui.type("\n"); }},
    {"back", [](Player& p, Line&) { p.ask(p.engine.device.onBack); }},
    {"close", [](Player& p, Line&) { p.ask(p.engine.device.onCloseRequest); }},
    {"wait", [](Player& p, Line& l) { p.wait(l.number()); }},
    {"server",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       // `gone` stands where the name of a message would, and ends the connection instead.
       // `neighbour` treats it in the same way.
       name == "gone" ? p.breakConnection() : p.deliver(name, l.rest());
     }},
    {"slow",  // the way to the server
     [](Player& p, Line& l) { p.delayPackets(l.number()); }},
    {"narrow", [](Player& p, Line& l) { p.narrowLine(l.number()); }},
    {"neighbour",  // another player of the realm
     [](Player& p, Line& l) {
       const std::string name = l.word(), message = l.word();
       message == "gone" ? p.endNeighbour(name) : p.letNeighbour(name, message, l.rest());
     }},
    {"picture",
     [](Player& p, Line& l) { expect(writePng(l.word(), p.engine.picture()), "the picture cannot be written"); }},
    // what is to be seen
    {"shown",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       expect(p.isShown(name), name + " is not shown");
       expect(p.isSeen(name), name + " is off the screen or behind something");
     }},
    {"hidden",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       const auto found = p.controls(name);
       // No control at all is fine at this point, since playLines checks at the end of the story
       // that the name was there at some time. Two or more fail, because the name does not tell
       // which of them is meant.
       expect(found.size() < 2, std::to_string(found.size()) + " controls are called " + name);
       expect(!p.isShown(name), name + " is shown");
     }},
    {"left", [](Player& p, Line&) { expect(p.engine.isLeaving(), "the game goes on"); }},
    {"text",
     [](Player& p, Line& l) {
       const std::string name = l.word(), wanted = plain(l.text());
       const auto* edit = dynamic_cast<const Edit*>(&seen(p, name));
       std::string there = p.shownText(name);
       // The hint counts only when the edit is empty and some text is wanted. So a story can check
       // for the hint by its words, and for an empty edit by "".
       if (edit && there.empty() && !wanted.empty()) there = edit->hint();  // "": nothing has been typed
       expect(there == wanted, name + " says \"" + there + "\", not \"" + wanted + "\"");
     }},
    {"image",
     [](Player& p, Line& l) {
       const std::string name = l.word(), wanted = l.word(), there = seen(p, name).image();
       expect(there == wanted, name + " shows " + there + ", not " + wanted);
     }},
    {"grey",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       const Control& control = seen(p, name);
       // One of the two is enough: a control that is disabled without looking grey passes too.
       // `ready` is the exact opposite and wants neither.
       expect(control.isGrey() || !control.isEnabled(), name + " is not grey");
     }},
    {"ready",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       const Control& control = seen(p, name);
       expect(!control.isGrey() && control.isEnabled(), name + " is grey");
     }},
    {"place",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       const Point wanted = point(l), there = seen(p, name).toScreen({0, 0});
       // Less than one unit off passes in both directions: where 100 is wanted, 99.5 will do and
       // 101 will not.
       expect(std::abs(there.x - wanted.x) < 1 && std::abs(there.y - wanted.y) < 1,
              format("%s stands at %d, %d", name, there.x, there.y));
     }},
    {"tip",
     [](Player& p, Line& l) {
       const std::string wanted = plain(l.text());
       std::string there;
       // Gathered for the message of a failure; whether the tip is there is decided by p.tip
       // below.
       for (const auto& [strip, tip] : p.tips()) there += (there.empty() ? "\"" : ", \"") + tip + "\"";
       expect(p.tip(wanted), "the tips say " + (there.empty() ? "nothing" : there) + ", not \"" + wanted + "\"");
     }},
    {"question",
     [](Player& p, Line& l) {
       const std::string wanted = plain(l.text());
       expect(p.isShown(QUESTION), "nothing is asked");
       const std::string there = p.shownText(QUESTION + "/text"s);
       expect(there == wanted, "the question is \"" + there + "\", not \"" + wanted + "\"");
     }},
    {"sent",
     [](Player& p, Line& l) {
       const std::string name = l.word();
       // A name without fields is read as {}, which asks nothing of the fields, so a message of
       // that name is enough.
       const auto fields = readJson(l.atEnd() ? "{}" : l.rest());
       expect(fields.has_value(), "the fields are not JSON");
       // Without this a misspelt message would merely look like one that was not sent.
       const bool isMessage =
           std::ranges::any_of(MessageKinds::all(), [&](const auto& kind) { return kind.second.name == name; });
       expect(isMessage || name == "nothing", "there is no message " + name);
       std::string there;
       for (const auto& sent : p.sent) {
         if (sent.name == name && holds(sent.fields, *fields)) return;
         there += " " + sent.name + " " + writeJson(sent.fields);
       }
       // Whoever gets here has found no match. `sent nothing` passes if the list is empty; a real
       // message name fails in any case, and `there` then lists what was sent instead.
       expect(name == "nothing" && p.sent.empty(), "sent was" + (there.empty() ? " nothing" : there));
     }},
    {"logged",
     [](Player& p, Line& l) {
       const std::string wanted = l.text();
       for (const std::string& line : p.log)
         if (line.find(wanted) != line.npos) {
           std::erase(p.errors, line);  // it was expected
           return;
         }
       throw Failure("no log line says \"" + wanted + "\"");
     }},
};

std::vector<std::string> linesOf(const std::string& file) {
  std::ifstream story(file);
  expect(bool(story), "there is no story " + file);
  std::vector<std::string> lines;
  for (std::string line; std::getline(story, line);) lines.push_back(line);
  return lines;
}

// What is expected to be hidden is a window, or has to be there at some moment: its name may be a slip.
std::set<std::string> hiddenIn(const std::vector<std::string>& lines) {
  std::set<std::string> names;
  for (const std::string& text : lines) {
    if (!text.starts_with("hidden ")) continue;
    // Taken apart by Line, as playLine does it, so that a name in quotes comes out the same in
    // both places.
    Line line(text);
    line.word();
    const std::string name = line.word();
    if (!WndsMap::findWndMapInfo(name) && name != QUESTION) names.insert(name);
  }
  return names;
}

// `again`: the game that the story begins with runs already.
void playLines(Player& player, const std::string& file, bool again = false) {
  const auto lines = linesOf(file);
  auto hidden = hiddenIn(lines);
  for (size_t i = 0; i < lines.size(); ++i) {
    // An opening story begins with its own "game" line, which would start a second game over the
    // running one. The line has to be exactly this word to be left out.
    if (again && lines[i] == "game") continue;
    try {
      playLine(player, lines[i]);
      // Looked up after each line, among the controls of whoever acts then. One moment of being
      // there clears the name for good, whether it comes before or after its `hidden` line.
      std::erase_if(hidden, [&](const std::string& name) { return !player.actor().controls(name).empty(); });
    } catch (const std::exception& failure) {
      // Lines count from 1, as in an editor: a failure at index 2 reads "bag.story:3: press ok",
      // with the reason indented below it.
      throw Failure(file + ":" + std::to_string(i + 1) + ": " + lines[i] + "\n    " + failure.what());
    }
  }
  expect(hidden.empty(), file + ": hidden is what was never there: " + (hidden.empty() ? "" : *hidden.begin()));
}

// However an account was played, its ledger tells what it owns.
void checkLedgers(realm::Realm& realm) {
  for (auto& [name, account] : realm.accounts()) {
    const realm::Bag& bag = account.part<realm::Bag>();
    std::vector<std::pair<int, int64_t>> wrong;
    // Compares pairs of entry and sum, and needs both sides in sorted order. If the bag has 50 of
    // entry 1 and the ledger says 40, both pairs land in `wrong`; an entry that just one side
    // knows lands there as well.
    std::ranges::set_symmetric_difference(bag.wealth(), bag.ledger().sums(), std::back_inserter(wrong));
    expect(wrong.empty(),
           "the ledger of " + name + " is wrong" + (wrong.empty() ? "" : " about " + std::to_string(wrong[0].first)));
  }
}

// Whoever comes back at the same moment finds everything as he left it. What his first login gives him does not count.
void checkReturns(Player& player) {
  if (!player.wealthAtFirst) return;  // he has not come yet
  const std::string file = player.engine.files.writable() + "return.json";
  expect(writeFile(file, writeJson(player.realm.written())), "the accounts cannot be written");
  std::array<Value, 2> logins;
  for (Value& found : logins) {
    realm::Realm realm(file);
    // The time is read once and then stands still, so both logins happen at the same moment and no
    // passing second can make a difference between them.
    realm.now = [now = player.realm.now()] { return now; };
    const auto session = player.enter(realm, Player::ACCOUNT);
    expect(realm.players.contains(session.get()), "the player cannot come back");
    found = realm.written();
  }
  // Compared in both directions and merged, so that the outcome does not hang on which login is
  // named first.
  std::set<std::string> changed = changes(logins[0], logins[1]);
  changed.merge(changes(logins[1], logins[0]));
  expect(changed.empty(), "a second login changes " + (changed.empty() ? "" : *changed.begin()));
}

// "-15 Diamonds, +3 Star stone, -200 of warBase/base/soldier"
std::string balanceOf(Player& player) {
  if (!player.wealthAtFirst || player.roams) return {};
  std::string balance;
  const auto add = [&balance](int64_t won, const std::string& what) {
    if (won)
      balance += (balance.empty() ? "" : ", ") + std::string(won > 0 ? "+" : "") + std::to_string(won) + " " + what;
  };
  auto [things, stocks] = player.wealth();
  // The subtraction also makes an entry for what is no longer there: 3 at first and none now gives
  // 0 - 3, and the balance says -3. What came and went in equal number ends at 0, and `add` leaves
  // it out.
  for (const auto& [entry, count] : player.wealthAtFirst->things) things[entry] -= count;
  for (const auto& [name, count] : player.wealthAtFirst->stocks) stocks[name] -= count;
  for (const auto& [entry, won] : things) {
    // An entry without a template still shows up, by its number, such as "-2 of 77".
    const ItemTemplate* item = valueAt(realm::itemTemplates(), entry);
    add(won, item ? item->name : "of " + std::to_string(entry));
  }
  for (const auto& [name, won] : stocks) add(won, "of " + name);
  return balance;
}

// `stories` has to end with a slash: "stories/" and "Bag" give "stories/open/Bag.story".
std::string openingOf(const std::string& window, const std::string& stories) {
  return stories + "open/" + window + ".story";
}

void expectNoError(const Player& player) {
  for (const Player* each : player.everybody())
    if (!each->errors.empty()) throw Failure("an error was logged: " + each->errors[0]);
}

// An empty text means that nothing was thrown. Only what derives from std::exception is caught.
std::string guarded(const std::function<void()>& play) {
  try {
    play();
    return {};
  } catch (const std::exception& failure) {
    return failure.what();
  }
}

}  // namespace

void playLine(Player& player, const std::string& text) {
  Line line(text);
  const std::string word = line.word();
  // An empty line and a remark are skipped before the lookup; the # needs no blank behind it.
  if (word.empty() || word[0] == '#') return;
  const auto known = Word::all().find(word);
  expect(known != Word::all().end(), "nobody knows the word " + word);
  // The word acts for the current actor, but the check for errors below covers everybody, so an
  // error of a neighbour fails the line too.
  known->second(player.actor(), line);
  expect(line.atEnd(), "nobody reads " + line.rest());
  expectNoError(player);
}

Ending playStory(const std::string& file, const std::string& data, const std::string& writable,
                 const std::function<void(Player&)>& prepare) {
  Ending ending;
  ending.failure = guarded([&] {
    // The player lives inside the lambda and is gone before the ending is returned, also when a
    // line throws.
    Player player(data, writable);
    if (prepare) prepare(player);
    playLines(player, file);
    // The story may have ended with somebody else acting; what follows is about the hero.
    player.actor(Player::HERO);
    checkLedgers(player.realm);
    // Taken before the return is checked, so the balance is known even if that check fails. If a
    // line of the story fails, it stays empty.
    ending.balance = balanceOf(player);
    checkReturns(player);
    expectNoError(player);
  });
  return ending;
}

bool hasOpening(const std::string& window, const std::string& stories) {
  return std::filesystem::exists(openingOf(window, stories));
}

void showWindow(Player& player, const std::string& window, bool again) {
  const WndClass* known = WndsMap::findWndMapInfo(window);
  expect(known, "there is no window " + window);
  // A window of the LOGIN_WNDS table gets the same start as the word `newcomer`.
  if (!again) player.startGame(known->row.table != LOGIN_WNDS);
  player.open(window);
}

void openWindow(Player& player, const std::string& window, const std::string& stories, bool again) {
  // The opening story starts the game by itself, hence `again` goes along to skip that line.
  // Without such a story the window is opened by its name and gets a second to settle.
  if (hasOpening(window, stories)) return playLines(player, openingOf(window, stories), again);
  showWindow(player, window, again);
  player.wait(1);
}

std::string shoot(const std::string& window, const std::string& picture, const std::string& data,
                  const std::string& stories, const std::string& writable) {
  return guarded([&] {
    Player player(data, writable);
    openWindow(player, window, stories);
    // The picture is written before the window is checked, so a failed shot still leaves something
    // to look at.
    expect(writePng(picture, player.engine.picture()), "the picture cannot be written");
    expect(player.isSeen(window), window + " is not there, or behind something");
    expectNoError(player);
  });
}

}  // namespace story
