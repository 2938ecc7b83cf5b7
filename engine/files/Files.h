#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Files by relative path, found through ordered search folders, packages and the app's own bundle. A path is compared
// with "/" separators. Writing replaces a whole file: beside it first, then renamed. Tables and other texts of the
// bundle stay as they were when it was first used.
class Files {
 public:
  Files(std::string bundle, std::string writable);
  ~Files();

  std::function<void(const std::string& path)> onMissing;  // a file was looked for and is nowhere

  const std::string& writable() const;  // ends with a separator

  void addSearchPath(const std::string& folder);  // an absolute folder; a later one is searched first
  void removeSearchPaths();                       // the bundle stays
  bool addPackage(const std::string& name);       // a zip found through the search paths
  void removePackage(const std::string& name);
  void removePackages();
  void assign(std::string package, std::string file);  // the file lies in that package
  void setPackagesFirst(bool on);
  void clearCache();

  std::string find(std::string_view path);          // the full path of a loose file; empty when there is none
  std::string findWritable(std::string_view path);  // looks only under the writable folder
  bool exists(std::string_view path);
  std::optional<std::string> read(std::string_view path, size_t most = SIZE_MAX);       // or only its beginning
  std::optional<std::string> readLoose(std::string_view path, size_t most = SIZE_MAX);  // the same without packages
  std::function<std::optional<std::string>()> reader(std::string_view path);            // for any thread
  std::optional<std::string> readShipped(std::string_view path);  // of the bundle, whatever lies before it
  std::optional<std::string> readOwn(std::string_view path);      // of the writable folder alone
  bool holds(const std::string& path, uint64_t size) const;       // some folder has the file, of this size
  std::vector<std::string> list(const std::string& folder, std::string_view ending);  // paths, sorted

  bool write(const std::string& fullPath, std::string_view bytes);
  bool replace(const std::string& fullPath, const std::string& by);  // renames a file that was written beside
  bool copyFromBundle(const std::string& path, const std::string& toFullPath);  // leaves a copy that is already there
  bool removeFolder(const std::string& fullPath);                               // or one file
  // Removes all files in a folder but the kept ones, named by their paths within it. True: there were others.
  bool removeOthers(const std::string& fullPath, const std::set<std::string>& kept);

  // "launch.ini" and its like: from the writable folder, else from the bundle.
  std::string iniText(const std::string& file, const std::string& section, const std::string& key,
                      const std::string& fallback);
  void setIni(const std::string& file, const std::string& section, const std::string& key, const std::string& value);
  bool flushIni(const std::string& file);

 private:
  std::optional<std::string> readPacked(const std::string& path, size_t most);
  void forget(const std::string& fullPath);  // what was known of a file that has changed
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

// A whole file, or its beginning. Nothing when there is none, or a larger one.
std::optional<std::string> readFile(const std::string& fullPath, uint64_t largest = UINT64_MAX, size_t most = SIZE_MAX);

// Writes a whole file or leaves the one that is there.
bool writeFile(const std::string& fullPath, std::string_view bytes);

// A folder or a file, however deep others lie within it.
bool removeAll(const std::string& fullPath);

uint32_t crc32(std::string_view bytes, uint32_t before = 0);
std::string sha256(std::string_view bytes);  // in hexadecimal

}  // namespace engine
