/*
 * Checks the client's framework on a test engine: events, timers, states, work queues, tables,
 * messages, settings and sdk answers. Run::replace gives each test a new run, which ends the
 * objects and timers of the one before. Time is moved by hand with tick() and pass(). Where errors
 * are part of a test, faultsExpected is set first and they are counted in faults.
 */
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "game/logic/role/Account.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Login.h"
#include "launch/define.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Log.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/SdkHelper.h"
#include "launch/framework/WorkQueue.h"
#include "launch/framework/csv.h"
#include "launch/framework/net/NetWork.h"
#include "realm/Links.h"
#include "rules/Tables.h"
#include "tests/TestClient.h"

using namespace engine;

struct TestMessage {
  struct Inner {
    int16_t a = 0;
    std::string b;
    FIELDS(a, b)
  };
  int64_t id = 0;
  bool on = false;
  std::vector<Inner> list;
  FIELDS(id, on, list)
};
REGISTER_MESSAGE(TestMessage, 60001);

#define TEN_TIMES(field) field, field, field, field, field, field, field, field, field, field
// Names its one field 15 times ten, so FIELDS is tried with 150 arguments, each written as one
// byte of 1.
struct WideMessage {
  int8_t a = 1;
  FIELDS(TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a),
         TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a), TEN_TIMES(a))
};

namespace {

struct Row {
  int entry = 0, count = 7;
  std::vector<int> more;
  FIELDS(entry, count, more)
};

constexpr Event<int> PING{"PING"};

struct Hearer : Object {
  void hear(const int& value) {
    heard.push_back(value);
    // Taken out before it runs, so it runs once, even if it throws or destroys this hearer.
    if (then) std::exchange(then, nullptr)();
  }
  std::vector<int> heard;
  std::function<void()> then;
};

struct FrameworkTest : testing::Test, TestEngine {
  FrameworkTest() { Run::replace(engine); }
};

// A firing goes to those registered when it began: second still hears 1 though first has just
// removed it, and third, added in the same moment, hears nothing before 2.
TEST_F(FrameworkTest, ChangesDuringAFiringTakeEffectAfterIt) {
  const Own<Hearer> first = make<Hearer>(), second = make<Hearer>(), third = make<Hearer>();
  RegisterEvent(PING, &Hearer::hear, first.get());
  RegisterEvent(PING, &Hearer::hear, second.get());
  first->then = [&] {
    UnRegisterEvent(PING, &Hearer::hear, second.get());
    RegisterEvent(PING, &Hearer::hear, third.get());
  };
  FireEvent(PING, 1);
  FireEvent(PING, 2);
  EXPECT_EQ(first->heard, (std::vector<int>{1, 2}));
  EXPECT_EQ(second->heard, std::vector<int>{1});
  EXPECT_EQ(third->heard, std::vector<int>{2});
}

TEST_F(FrameworkTest, AnErrorOrADeathInAHandlerLeavesTheEventUsable) {
  faultsExpected = true;
  const Own<Hearer> bad = make<Hearer>(), good = make<Hearer>();
  Own<Hearer> dying = make<Hearer>();
  // The order matters: bad runs first, destroys dying before its turn and throws. The firing has
  // to skip the one, outlast the other and still reach good.
  for (Hearer* hearer : {bad.get(), dying.get(), good.get()}) RegisterEvent(PING, &Hearer::hear, hearer);
  bad->then = [&] {
    dying.reset();
    throw Fault("bad handler");
  };
  FireEvent(PING, 1);
  FireEvent(PING, 2);
  EXPECT_EQ(good->heard, (std::vector<int>{1, 2}));
  engine.call("twice", [&] { RegisterEvent(PING, &Hearer::hear, good.get()); });
  EXPECT_TRUE(logged("EventGroup.registerEvent PING exsit "));
  EXPECT_EQ(faults.size(), 2u);
}

TEST_F(FrameworkTest, TimersAreStrictAndTheirOwnersAreNot) {
  faultsExpected = true;
  Log::setDebug(true);
  int calls = 0;
  const Handler<double> count{[&] { ++calls; }};
  Timer& timer = Timer::getInstance();
  // With true the first call comes at once, and two more follow at 100 and 200 milliseconds of the
  // 250 that pass.
  const int id = timer.setTimer(count, 100, true);
  EXPECT_EQ(calls, 1);
  engine.call("again", [&] { timer.setTimer(count, 100); });
  engine.pass(0.25);
  EXPECT_EQ(calls, 3);
  engine.call("dump", [] { g_DumpAllTimer(); });
  EXPECT_TRUE(logged("was set by\n  "));
  timer.killTimer(id);
  engine.call("kill", [&] { timer.killTimer(id); });
  g_DumpAllTimer();  // nothing is left to complain of
  // The second setting, the dump with a live timer and the second kill make one fault each.
  EXPECT_EQ(faults.size(), 3u);

  TimerOwner owner;
  owner.stop();
  // The handler stops its owner before start() has returned. start() must not count the timer as
  // live after that or leave it scheduled.
  owner.start(100, {[&] { owner.stop(); }}, true);  // ends in its own first call
  EXPECT_FALSE(owner.isLive());
  EXPECT_EQ(engine.scheduled(), 0u);
}

int plainCalls = 0;
void hearPlainly(const int&) { ++plainCalls; }
void tickPlainly(double) { ++plainCalls; }

TEST_F(FrameworkTest, APlainFunctionIsKnownAgain) {
  faultsExpected = true;
  plainCalls = 0;
  RegisterEvent(PING, &hearPlainly);
  engine.call("twice", [] { RegisterEvent(PING, &hearPlainly); });
  FireEvent(PING, 1);
  UnRegisterEvent(PING, &hearPlainly);
  FireEvent(PING, 2);
  EXPECT_EQ(plainCalls, 1);
  Timer::getInstance().setTimer({&tickPlainly}, 100);
  engine.call("twice", [] { Timer::getInstance().setTimer({&tickPlainly}, 100); });
  EXPECT_EQ(faults.size(), 2u);
}

TEST_F(FrameworkTest, NoTimerOutlivesItsObjectOrItsRun) {
  Own<Hearer> dying = make<Hearer>();
  // The immediate first call destroys the very object the timer belongs to, so nothing may be
  // scheduled afterwards.
  Timer::getInstance().setTimer({[&] { dying.reset(); }, dying.get()}, 100, true);
  EXPECT_EQ(engine.scheduled(), 0u);

  plainCalls = 0;
  Timer::getInstance().setTimer({&tickPlainly}, 100);
  engine.pass(0.15);
  // One call has come at 100 milliseconds. The new run drops the timer, and the next half second
  // adds none.
  Run::replace(engine);
  engine.pass(0.5);
  EXPECT_EQ(plainCalls, 1);
  EXPECT_EQ(engine.scheduled(), 0u);
}

TEST_F(FrameworkTest, AnAccountLeavesWhileTheClientIsStillThere) {
  // Static, because member functions of a local class cannot use the automatic variables around
  // it; cleared, because it would outlast a repeated test.
  static std::vector<std::string> left;
  left.clear();
  struct Client : Singleton<Client> {
    void destory() override {
      left.push_back("client");
      Object::destory();
    }
  };
  struct Service : OfAccount<Service> {
    void destory() override {
      left.push_back("account");
      Object::destory();
    }
  };
  Client::getInstance();
  Service::getInstance();
  Run::replace(engine);
  EXPECT_EQ(left, (std::vector<std::string>{"account", "client"}));
}

TEST_F(FrameworkTest, StatesChangeInOrder) {
  static std::vector<std::string> diary;
  diary.clear();
  struct State : BasePrecedure {
    void onActive(int last) override {
      diary.push_back(std::to_string(getPrecedureId()) + " after " + std::to_string(last));
    }
    void onDeactive(int next) override {
      diary.push_back(std::to_string(getPrecedureId()) + " before " + std::to_string(next));
    }
  };
  PrecedureManager& states = PrecedureManager::getInstance();
  for (int id : {19, 20}) states.registerPrecedure(id, make<State>());
  // The second 19 is the current state and 99 is unknown, so both change nothing. In the diary -1
  // stands for no state, before the first and after clear().
  for (int id : {19, 19, 20, 99}) states.changePrecedure(id);
  EXPECT_EQ(states.getReadyExitPrecedureId(), 19);
  states.clear();
  EXPECT_EQ(diary, (std::vector<std::string>{"19 after -1", "19 before 20", "20 after 19", "20 before -1"}));
  EXPECT_EQ(states.getCurrentPrecedureId(), -1);
}

TEST_F(FrameworkTest, ASteppedQueueRunsAFewUnitsATick) {
  struct Notes : WorkQueueCallback {
    void onBeginWorkQueue(int count) override { text += "b" + std::to_string(count); }
    void onUpdateWorkQueue(const WorkUnit*, int current, int) override { text += "u" + std::to_string(current); }
    void onEndWorkQueue() override { text += "e"; }
    std::string text;
  };
  const auto notes = std::make_shared<Notes>();
  const Own<WorkQueue> queue = make<WorkQueue>();
  queue->setCallback(notes);
  for (int i = 0; i < 5; ++i) queue->addWorkUnit(std::make_unique<ClosureWorkUnit>([&] { notes->text += "."; }, ""));
  queue->setProcessStep(2);
  queue->start();
  EXPECT_EQ(notes->text, "b5");
  engine.tick();
  // Two units a tick, each reported just before it runs. The third tick has one unit left and ends
  // the queue in the same go.
  EXPECT_EQ(notes->text, "b5u1.u2.");
  engine.tick();
  engine.tick();
  EXPECT_EQ(notes->text, "b5u1.u2.u3.u4.u5.e");
  EXPECT_FALSE(queue->isRunning());
  notes->text.clear();
  // An empty queue started with false reports its beginning, one update of 0 and its end before
  // start() returns.
  queue->start(false);
  EXPECT_EQ(notes->text, "b0u0e");
}

TEST_F(FrameworkTest, AnErrorAtItsEndStillEndsASteppedQueue) {
  faultsExpected = true;
  struct Bad : WorkQueueCallback {
    void onEndWorkQueue() override { throw Fault("bad end"); }
  };
  const Own<WorkQueue> queue = make<WorkQueue>();
  queue->setCallback(std::make_shared<Bad>());
  queue->addWorkUnit(std::make_unique<ClosureWorkUnit>([] {}, ""));
  queue->start();
  // More ticks than one unit needs, to show that the failed end is not tried again.
  for (int i = 0; i < 5; ++i) engine.tick();
  EXPECT_EQ(faults.size(), 1u);
  EXPECT_FALSE(queue->isRunning());
  EXPECT_EQ(engine.hurrying, 0);
}

TEST_F(FrameworkTest, AHeaderMayCarryMoreThanItsType) {
  // The header is the second line. Its type follows the last underscore: Max_Cost stays whole,
  // while the blank and the bracketed word are dropped.
  const CsvTable table = readCSVText("x\nId_kn ,Max_Cost_n(gold),plain\n7,15,3\n", 2, true);
  const CsvRow* row = table.find(7);
  ASSERT_TRUE(row);
  EXPECT_EQ((*row)["Max_Cost"], Value(15));
  EXPECT_EQ((*row)["plain"], Value(3));
}

TEST_F(FrameworkTest, AListThatIsTooLongForAPacketIsCut) {
  NetPackWriter writer;
  writeField(writer, std::vector<uint8_t>(70000, 5));
  NetPackReader reader(writer.body());
  std::vector<uint8_t> in;
  readField(reader, in);
  // 65,535 is the largest 16-bit number. Nothing is left over in the reader, so the elements
  // written were cut to match the length.
  EXPECT_EQ(in.size(), 65535u);
  EXPECT_EQ(reader.left(), 0u);
}

TEST_F(FrameworkTest, TablesAreTypedByTheirHeader) {
  engine.device.setSdk("language", "en");
  const CsvTable table = readCSVText(
      "free text\r\n"
      "Id_kn,Sub_ks,Name_s,Cost_n,Rare_n1,On_b,Prize_t,Grow_f2,Note_c\r\n"
      "#7,x,comment\r\n"
      "7,a,replaced,1\r\n"
      "7,b,@@hi@@,0x10,3,true,,1\r\n"
      "7,a,\"one, \"\"two\"\"\",abc,abc,2,\"{\"\"item\"\", 40342, 5}, n = -1.5\",\"a*2+max(b,1)^2\",x\r\n"
      "\r\n"
      "8,c,never\r\n",
      2, true);
  // The line with # is skipped, and the second row for 7 and a replaces the first, which leaves
  // two rows. The empty line ends the table, so 8 is never read.
  ASSERT_EQ(table.rows().size(), 2u);
  const CsvRow& a = *table.find(7, "a");
  EXPECT_EQ(a["Name"].text(), "one, \"two\"");
  // abc is no number: a column of type n makes it 0, one of type n1 leaves it empty. In the same
  // way the word true does not count as true in On, while 2 does.
  EXPECT_EQ(a["Cost"], Value(0));
  EXPECT_TRUE(a["Rare"].isNothing());
  EXPECT_TRUE(a["On"].truth());
  EXPECT_EQ(a["Prize"][0][1].whole(), 40342);
  EXPECT_EQ(a["Prize"]["n"].number(), -1.5);
  // 5 * 2 + max(3, 1)^2 = 10 + 9 = 19.
  EXPECT_EQ(a.evaluate("Grow", 5, 3), 19);
  EXPECT_TRUE(a["Note"].isNothing());
  const CsvRow& b = *table.find(7, "b");
  EXPECT_EQ(b["Name"].text(), "\"hi\"");
  // Columns can be asked for by number from 1, so 4 is Cost, and 0x10 is 16.
  EXPECT_EQ(b[4], Value(16));
  EXPECT_FALSE(b["On"].truth());
  EXPECT_EQ(table.find(8, "c"), nullptr);
  EXPECT_EQ(table.all(7).size(), 2u);

  for (const char* cell : {"\"{1\"", "\"os.execute()\"", "\"unclosed"})
    EXPECT_THROW(readCSVText(std::string("x\nList_t\n") + cell + "\n", 2, true), Fault) << cell;
  // Deep nesting has to end in a Fault, not in a stack overflow.
  EXPECT_THROW(evaluateFormula(std::string(10000, '('), 0, 0, 0), Fault);
}

TEST_F(FrameworkTest, ATableIsReadOnceUnlessItsNameHasBackslashes) {
  faultsExpected = true;
  engine.files.write(folder.path + "table.csv", "x\nId_kn\n1\n");
  engine.files.addSearchPath(folder.path);
  EXPECT_TRUE(readCSV("table.csv"));
  EXPECT_THROW(readCSV("table.csv"), Fault);
  EXPECT_TRUE(readCSV(".\\table.csv"));
  EXPECT_TRUE(readCSV(".\\table.csv"));
  EXPECT_FALSE(readCSV("nowhere.csv"));
  EXPECT_TRUE(logged("nowhere.csv not found"));
}

TEST_F(FrameworkTest, AClientReadsPublishedTablesAndOthersTheShippedOnes) {
  const std::string file = "Pay/firstPay.csv";
  engine::writeFile(folder.path + "config/" + file, "x\nentry_n,more_t\n5,\"1,2\"\n6,\n");
  engine.files.addSearchPath(folder.path);
  const std::vector<Row>& rows = tableRows<Row>(file);
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_EQ(rows[0].more, (std::vector{1, 2}));
  EXPECT_EQ(rows[1].entry, 6);
  // The file has no such column, so the member keeps its initial 7.
  EXPECT_EQ(rows[1].count, 7);
  EXPECT_TRUE(logged(file + " has no column count"));
  // Another thread does not count as the client and reads the shipped table, whose first entry is
  // not 5.
  std::thread([&] { EXPECT_NE(tableRows<Row>(file).at(0).entry, 5); }).join();
}

TEST_F(FrameworkTest, AMessageTravelsWholeOrNotAtAll) {
  TestMessage out{1ll << 40, true, {{-3, "a"}, {4, "中"}}};
  NetPackWriter writer;
  writeField(writer, out);
  TestMessage in;
  NetPackReader reader(writer.body());
  readField(reader, in);
  EXPECT_EQ(toValue(in), toValue(out));

  faultsExpected = true;
  realm::Realm realm;
  Ref<realm::MemoryConnection> link;
  engine.network.makeConnection = [&]() -> Own<Connection> {
    Own<realm::MemoryConnection> made = make<realm::MemoryConnection>(realm);
    link = made;
    return made;
  };
  struct Service : MessageHandler {
    Service() { register_(&Service::on, this); }
    void on(const TestMessage& message) { seen.push_back(message.id); }
    std::vector<int64_t> seen;
  };
  const Own<NetDispatcher> dispatcher = make<NetDispatcher>();
  Own<Service> owned = make<Service>();
  Service& service = *owned;
  dispatcher->addMessageHandle(std::move(owned));
  dispatcher->connect("realm", 1);
  engine.pass(0.1);
  NetPackWriter packet;
  packet.WriteUShort(60001);
  writeField(packet, out);
  link->deliver(packet.body());
  // Two bytes short, then a single byte, less than the two of the message number. Both are dropped
  // without closing the connection or changing the last message read.
  link->deliver(packet.body().substr(0, packet.body().size() - 2));
  link->deliver("x");
  engine.pass(0.1);
  EXPECT_EQ(service.seen, std::vector<int64_t>{1ll << 40});
  EXPECT_EQ(GetMessage<TestMessage>().list.size(), 2u);  // the short packet left it as it was
  EXPECT_TRUE(logged("TestMessage is too short"));
  EXPECT_TRUE(dispatcher->isConnect());
}

TEST_F(FrameworkTest, AMessageMayHaveManyFieldsAndOneHandler) {
  NetPackWriter writer;
  writeField(writer, WideMessage{});
  EXPECT_EQ(writer.body(), std::string(150, '\1'));
  // A second handler for the same message ends the process, so this is tried in a child process.
  EXPECT_EXIT(ServerMessage(messageIdOf<G2C_RESULT>, "G2C_RESULT", nullptr), testing::ExitedWithCode(1), "G2C_RESULT");
}

TEST_F(FrameworkTest, ThePlayersOwnSettingsComeOnTopOfThePlatforms) {
  const TestFolder folder;
  engine::writeFile(folder.path + "bundle/sdk.ini", "; shipped\nGameName=Sixfold\ncanLogin=true\nQD_Key=home\n");
  // The player's file wins for canLogin, while GameName comes through from the bundle. Keys match
  // whatever their case, as UpdateURL and UpdateUrl do, and a line is split at its first equals
  // sign, so the value may hold more of them.
  engine::writeFile(folder.path + "own/sdk.ini", "canLogin = false\nUpdateURL=http://here/version?platform=pc\n");
  Engine other({.bundle = folder.path + "bundle/", .writable = folder.path + "own/"});
  EXPECT_EQ(other.device.sdkText("GameName", ""), "Sixfold");
  EXPECT_EQ(other.device.sdkText("UpdateUrl", ""), "http://here/version?platform=pc");
  EXPECT_FALSE(other.device.canSdkLogin());
  EXPECT_EQ(other.device.sdkText("language", "zh-cn"), "zh-cn");
}

TEST_F(FrameworkTest, TheSdkAnswersOnALaterTick) {
  SdkHelper& sdk = SdkHelper::getInstance();
  int answers = 0, last = 0;
  sdk.authToSdk({}, {[&](int code, const Value&) {
                  ++answers;
                  last = code;
                }});
  // Two logins before the next tick become one call with the later code, 2.
  engine.device.onSdkLogin(1, {});
  engine.device.onSdkLogin(2, {});
  EXPECT_EQ(answers, 0);
  engine.pass(0.1);
  EXPECT_EQ(answers, 1);
  EXPECT_EQ(last, 2);
  EXPECT_EQ(SdkHelper::formatSdkArgs({{"a", 1}, {"b", "x"}, {"c", 2.5}}), "a=1&b=x&c=2.5");
}

}  // namespace
