/*
 * Tries the file layer on real folders: where a path is looked up, how packages and loose files
 * compete, what writing, locking and removing leave on disk, and which settings and tables a
 * reader gets. Tests of the fixture lay files out with write, writeFile or pack, then compare what
 * Files, FolderLock or ownFolder answers. Some change the environment, the current folder or the
 * limit of open files, which belong to the whole process, so they cannot share it with tests
 * running at the same time.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <zip.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <thread>

#include "engine/device/Disk.h"
#include "engine/files/Files.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

// Members are built in this order and destroyed in reverse: the paths need the folder, and files
// needs both paths.
struct FilesTest : testing::Test {
  TestFolder folder;
  const std::string bundle = folder.path + "bundle/", writable = folder.path + "writable/";
  Files files{bundle, writable};

  // Libzip only borrows the bytes and reads them in zip_close, so entries has to live until then.
  void pack(const std::string& path, const std::map<std::string, std::string>& entries) {
    fs::create_directories(fs::path(path).parent_path());
    // Truncating drops the entries of an archive already there, so packing a second time leaves
    // none of the first.
    zip_t* zip = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const auto& [name, bytes] : entries)
      zip_file_add(zip, name.c_str(), zip_source_buffer(zip, bytes.data(), bytes.size(), 0), 0);
    // The archive is written only here. A failed assertion leaves pack, not the test that called
    // it.
    ASSERT_EQ(zip_close(zip), 0);
  }
};

TEST_F(FilesTest, LaterFoldersAndThenTheBundle) {
  files.write(bundle + "a/x.txt", "bundle");
  // A backslash in a path counts as a slash.
  EXPECT_EQ(files.read("a\\x.txt"), "bundle");
  files.write(writable + "res/a/x.txt", "res");
  files.write(writable + "update/a/x.txt", "update");
  files.addSearchPath(writable + "res/");
  files.addSearchPath(writable + "update/");
  // The path added last wins: update before res, and res before the bundle.
  EXPECT_EQ(files.read("a/x.txt"), "update");
  EXPECT_EQ(files.findWritable("a/x.txt"), writable + "update/a/x.txt");
  files.removeSearchPaths();
  EXPECT_EQ(files.read("a/x.txt"), "bundle");
  // The bundle still holds the file, but its copy does not count as writable.
  EXPECT_EQ(files.findWritable("a/x.txt"), "");
  EXPECT_EQ(files.read("a"), std::nullopt);  // a folder is no file
  EXPECT_FALSE(files.exists("a/y.txt"));
}

// Without HOME, a service once kept its heroes where it was started.
TEST_F(FilesTest, AServiceFindsItsHeroesOfBefore) {
  const fs::path here = fs::current_path();
  const std::string home = std::getenv("HOME") ? std::getenv("HOME") : "";
  const auto found = [&] {
    unsetenv("HOME");
    return ownFolder();
  };
  fs::create_directories(bundle);
  // The older folder is named relative to the current one, so this keeps it inside the test's own
  // folder.
  fs::current_path(bundle);
  setenv("XDG_DATA_HOME", (folder.path + "new").c_str(), 1);
  const std::string now = folder.path + "new/sixfold/", before = "./.local/share/sixfold/";
  files.write(before + "realm/realm.json", "{}");
  files.write(now + "realm.json", "{}");  // this player has a realm of his own, too
  EXPECT_EQ(found(), before);
  // Only realm/realm.json tips the choice to the new folder; the realm.json directly in it did
  // not.
  files.write(now + "realm/realm.json", "{}");
  EXPECT_EQ(found(), now);
  setenv("HOME", (folder.path + "home").c_str(), 1);
  setenv("XDG_DATA_HOME", "~/.local/share", 1);  // in quotes, no shell has replaced the sign
  EXPECT_EQ(ownFolder(), folder.path + "home/.local/share/sixfold/");
  unsetenv("XDG_DATA_HOME");
  home.empty() ? unsetenv("HOME") : setenv("HOME", home.c_str(), 1);
  // The fixture is about to delete the folder the process stands in.
  fs::current_path(here);
}

TEST_F(FilesTest, PackagesBeforeOrAfterLooseFiles) {
  // So many equal letters shrink to very little, so the right size shows that the entry was
  // unpacked whole.
  pack(bundle + "data.pkg", {{"a/x.txt", "packed"}, {"a/only.txt", std::string(100'000, 'z')}});
  files.write(bundle + "a/x.txt", "loose");
  ASSERT_TRUE(files.addPackage("data.pkg"));
  EXPECT_EQ(files.read("a/x.txt"), "loose");
  EXPECT_EQ(files.read("a/only.txt")->size(), 100'000u);
  // The list joins loose and packed files, sorted, and names a/x.txt once though both have it.
  EXPECT_EQ(files.list("a/", ".txt"), (std::vector<std::string>{"a/only.txt", "a/x.txt"}));
  files.setPackagesFirst(true);
  EXPECT_EQ(files.read("a/x.txt"), "packed");

  // Adding a package again under its name replaces what was known of it, so a/only.txt is gone as
  // well.
  pack(bundle + "data.pkg", {{"a/x.txt", "newer"}});
  ASSERT_TRUE(files.addPackage("data.pkg"));
  EXPECT_EQ(files.read("a/x.txt"), "newer");
  EXPECT_FALSE(files.exists("a/only.txt"));
  files.removePackage("data.pkg");
  EXPECT_EQ(files.read("a/x.txt"), "loose");

  files.write(bundle + "broken.pkg", "PK, but no package");
  EXPECT_FALSE(files.addPackage("broken.pkg"));
  EXPECT_FALSE(files.addPackage("missing.pkg"));
}

TEST_F(FilesTest, AnAssignedPackageIsOpenedWhenItIsWanted) {
  files.assign("ui.pkg", "ui\\a.txt");
  // An assignment alone makes the file exist, even before its package does.
  EXPECT_TRUE(files.exists("ui/a.txt"));
  std::vector<std::string> missed;
  files.onMissing = [&](const std::string& path) { missed.push_back(path); };
  EXPECT_EQ(files.read("ui/a.txt"), std::nullopt);  // the package is still to come
  EXPECT_EQ(missed, std::vector<std::string>{"ui.pkg"});
  pack(writable + "ui.pkg", {{"ui/a.txt", "first"}});
  // The earlier miss does not stick: the next read opens the package without addPackage.
  files.addSearchPath(writable);
  EXPECT_EQ(files.read("ui/a.txt"), "first");
  pack(folder.path + "newer.pkg", {{"ui/a.txt", "second"}});
  ASSERT_TRUE(files.replace(writable + "ui.pkg", folder.path + "newer.pkg"));
  EXPECT_EQ(files.read("ui/a.txt"), "second");
}

TEST_F(FilesTest, WritingReplacesAWholeFileOrNothing) {
  const std::string path = writable + "deep/er/list.txt";
  ASSERT_TRUE(files.write(path, "first"));
  ASSERT_TRUE(files.write(path, "second"));
  EXPECT_FALSE(files.write(writable + "deep", "a folder stands there"));
  EXPECT_FALSE(files.write(path + "/below a file", ""));
  int count = 0;
  for (const auto& entry : fs::recursive_directory_iterator(writable)) count += entry.is_regular_file();
  EXPECT_EQ(count, 1);  // nothing is left beside it
}

TEST_F(FilesTest, AFolderServesOneClientAtATime) {
  {
    // The second lock is refused although the same process holds the first.
    const FolderLock first(writable), second(writable), elsewhere(bundle);
    EXPECT_FALSE(first.isRefused());
    EXPECT_TRUE(second.isRefused());
    EXPECT_FALSE(elsewhere.isRefused());
  }
  // A lock let go after 100 milliseconds must be waited for, not refused at once.
  auto ending = std::make_unique<FolderLock>(writable);
  std::thread end([&ending] {
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    ending.reset();
  });
  EXPECT_FALSE(FolderLock(writable).isRefused()) << "whoever starts the game again at once";
  // The thread uses ending by reference, so it has to finish before that goes.
  end.join();
  files.write(writable + "file", "");
  EXPECT_FALSE(FolderLock(writable + "file/").isRefused());  // none can be there
}

TEST_F(FilesTest, RemovesOnlyFoldersInsideTheWritableOne) {
  files.write(bundle + "keep.txt", "");
  files.write(writable + "update/x.txt", "");
  // Its name begins like that of the writable folder, which must not make it count as inside.
  fs::create_directories(folder.path + "writable2");
  // By name the link lies inside, but it leads to the bundle.
  fs::create_directory_symlink(bundle, writable + "link");
  for (const std::string& path : {bundle, writable, writable + ".", writable + "../bundle", writable + "link/",
                                  folder.path + "writable2", std::string(), std::string("/")})
    EXPECT_FALSE(files.removeFolder(path)) << path;
  EXPECT_TRUE(fs::exists(bundle + "keep.txt"));
  EXPECT_TRUE(files.removeFolder(writable + "update/"));
  EXPECT_FALSE(fs::exists(writable + "update"));
  EXPECT_FALSE(Files(bundle, "").removeFolder(folder.path + "writable2"));
  EXPECT_TRUE(fs::exists(folder.path + "writable2"));
}

// Deeper than files may be open, and than a path can name at once.
TEST_F(FilesTest, RemovesFoldersHoweverDeepTheyLie) {
  rlimit usual;
  getrlimit(RLIMIT_NOFILE, &usual);
  // Only the soft limit falls. An ordinary process could not raise the hard one again.
  const rlimit small{64, usual.rlim_max};
  const fs::path here = fs::current_path();
  fs::create_directories(writable + "update/1/file");
  fs::current_path(writable + "update");
  // 3000 levels of "aa/" make 9000 characters, more than the 4096 Linux takes in one path, so each
  // level is entered by its short name.
  for (int i = 0; i < 3000; ++i) {
    fs::create_directory("aa");
    fs::current_path("aa");
    std::ofstream("file") << i;
  }
  fs::current_path(here);
  setrlimit(RLIMIT_NOFILE, &small);
  EXPECT_TRUE(files.removeFolder(writable + "update"));
  setrlimit(RLIMIT_NOFILE, &usual);
  EXPECT_FALSE(fs::exists(writable + "update"));
}

TEST_F(FilesTest, SettingsComeFromTheWritableFolderElseFromTheBundle) {
  const std::string shipped = folder.path + "shipped/";
  writeFile(shipped + "a.ini", "; note\r\n[one]\r\n b = 1 = 2 \r\na=\r\n[two]\nc=3");
  Files files(shipped, writable);
  // The first equals sign divides name and value, and outer blanks go: " b = 1 = 2 " gives "1 =
  // 2".
  EXPECT_EQ(files.iniText("a.ini", "one", "b", "?"), "1 = 2");
  // An empty value is still a value, so the default is not used.
  EXPECT_EQ(files.iniText("a.ini", "one", "a", "?"), "");
  EXPECT_EQ(files.iniText("a.ini", "one", "c", "?"), "?");
  // The line breaks become spaces. Otherwise [two] would begin a section and c would turn into 5.
  files.setIni("a.ini", "one", "d", "4\n[two]\nc=5");  // a value cannot bring lines of its own
  ASSERT_TRUE(files.flushIni("a.ini"));

  Files later(shipped, writable);
  EXPECT_EQ(later.iniText("a.ini", "two", "c", "?"), "3");
  // A plain read still gives the shipped file, since the writable folder was not added as a search
  // path.
  EXPECT_EQ(later.read("a.ini")->find("; note"), 0u);
  EXPECT_EQ(*Files(writable, writable).read("a.ini"), "[one]\nb=1 = 2\na=\nd=4 [two] c=5\n[two]\nc=3\n");
}

// Whoever plays goes by the tables with which he began. So does his realm, which reads most of them much later.
TEST_F(FilesTest, AnUpdateReachesOnlyWhoeverBeginsAfterIt) {
  const std::string shipped = folder.path + "shipped/";
  const std::vector<std::string> before{"config/gone.csv", "config/price.csv"};
  for (const std::string& table : before) writeFile(shipped + table, "15");
  {
    Files client(shipped, writable);
    writeFile(shipped + "config/price.csv", "105");
    writeFile(shipped + "config/new.csv", "105");
    fs::remove(shipped + "config/gone.csv");
    // Opened after the change, it still has to see the old tables, because client is alive.
    Files realm(shipped, "");
    for (Files* each : {&client, &realm}) {
      EXPECT_EQ(each->list("config/", ".csv"), before);
      EXPECT_FALSE(each->exists("config/new.csv"));
      for (const std::string& table : before) {
        EXPECT_EQ(each->read(table), "15") << table;
        EXPECT_EQ(each->readShipped(table), "15") << table;
        // 2 is the length of "15"; the new price, "105", has 3.
        EXPECT_TRUE(each->holds(table, 2)) << table;
      }
    }
  }
  // With both readers gone, a new one sees the update.
  EXPECT_EQ(Files(shipped, writable).read("config/price.csv"), "105");
}

TEST(Crc32, GoesOnWhereItStopped) {
  EXPECT_EQ(crc32("123456789"), 0xCBF43926u);
  // The sum of the first part is passed on as the start for the rest, so "12345" and then "6789"
  // give the sum of the whole.
  EXPECT_EQ(crc32("6789", crc32("12345")), 0xCBF43926u);
}

}  // namespace
}  // namespace engine
