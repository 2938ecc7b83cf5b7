#include "engine/files/Files.h"

#include <fmt/ranges.h>
#include <openssl/evp.h>
#include <zip.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <set>
#include <unordered_map>

#include "engine/device/Disk.h"
#include "engine/files/Ini.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

constexpr uint64_t LARGEST = 32 << 20;  // that a client uses, whatever a host delivers, or a package claims

std::string slashed(std::string_view path) {
  std::string text(path);
  std::replace(text.begin(), text.end(), '\\', '/');
  return text;
}

bool isFile(const std::string& path) {
  std::error_code error;
  return fs::is_regular_file(path, error);
}

bool moveFile(const std::string& from, const std::string& to) {
  std::error_code error, ignored;
  fs::rename(from, to, error);
  if (error) fs::remove(from, ignored);
  return !error;
}

// A link to a folder is none.
bool isFolder(const fs::path& path) {
  std::error_code error;
  return fs::is_directory(fs::symlink_status(path, error));
}

// Removes the files in a folder, and moves the folders in it to the top, each under a number that is free there. True:
// at least one has gone.
bool emptyInto(const fs::path& top, const fs::path& folder, int& raised) {
  std::error_code error;
  bool getsOn = false;
  for (fs::directory_iterator within(folder, error), end; within != end; within.increment(error)) {
    if (isFolder(*within)) {
      fs::path free;
      do free = top / std::to_string(++raised);
      while (fs::exists(fs::symlink_status(free, error)));
      fs::rename(*within, free, error);
    } else {
      fs::remove(*within, error);
    }
    getsOn |= !error;
  }
  return getsOn;
}

struct CloseZip {
  void operator()(zip_t* zip) const { zip_discard(zip); }
};
using Zip = std::unique_ptr<zip_t, CloseZip>;

std::optional<std::string> unpack(zip_t* zip, const std::string& path, size_t most = SIZE_MAX) {
  zip_stat_t about;
  if (!zip || zip_stat(zip, path.c_str(), 0, &about) != 0 || about.size > LARGEST) return std::nullopt;
  std::string bytes(std::min(size_t(about.size), most), '\0');
  zip_file_t* file = zip_fopen_index(zip, about.index, 0);
  if (!file) return std::nullopt;
  const zip_int64_t count = zip_fread(file, bytes.data(), bytes.size());
  const int closed = zip_fclose(file);  // tells of a wrong checksum
  return count == zip_int64_t(bytes.size()) && closed == 0 ? std::optional(std::move(bytes)) : std::nullopt;
}

using Texts = std::map<std::string, std::string>;

// All that rules, prices and words stand in. Art is large, and painted where it is missing.
bool isText(std::string_view path) {
  return path.ends_with(".csv") || path.ends_with(".xml") || path.ends_with(".ini");
}

// The texts of a bundle, as they were when the first of the clients and realms began that use them now. An update
// replaces the files while the game runs, and nobody could play with a part of the new ones: he would pay other prices
// than he has agreed to.
std::shared_ptr<const Texts> textsOf(const std::string& bundle) {
  static std::mutex mutex;
  static std::map<std::string, std::weak_ptr<const Texts>> inUse;
  const std::lock_guard lock(mutex);
  if (auto texts = inUse[bundle].lock()) return texts;
  Texts all;
  std::error_code error;
  constexpr auto LINKS = fs::directory_options::follow_directory_symlink;
  for (fs::recursive_directory_iterator entry(bundle, LINKS, error), end; entry != end; entry.increment(error))
    if (const std::string path = entry->path().string(); isText(path))
      if (auto text = readFile(path)) all.emplace(path.substr(bundle.size()), std::move(*text));
  const auto texts = std::make_shared<const Texts>(std::move(all));
  inUse[bundle] = texts;
  return texts;
}

bool isOfSize(const std::string& path, uint64_t size) {
  std::error_code error;
  return fs::file_size(path, error) == size && !error;
}

void listFiles(const std::string& start, const std::string& folder, std::string_view ending,
               std::set<std::string>& paths) {
  std::error_code error;
  for (const auto& entry : fs::directory_iterator(start + folder, error))
    if (entry.path().filename().string().ends_with(ending)) paths.insert(folder + entry.path().filename().string());
}

bool isIn(std::string_view file, const std::string& folder, std::string_view ending) {
  return file.starts_with(folder) && file.find('/', folder.size()) == file.npos && file.ends_with(ending);
}

// What ships with a client.
class Bundle {
 public:
  explicit Bundle(std::string folder) : folder_(std::move(folder)), texts_(textsOf(folder_)) {}
  const std::string& folder() const { return folder_; }
  bool has(const std::string& path) const { return isText(path) ? texts_->contains(path) : isFile(folder_ + path); }
  bool holds(const std::string& path, uint64_t size) const {
    return isText(path) ? has(path) && texts_->at(path).size() == size : isOfSize(folder_ + path, size);
  }
  std::optional<std::string> read(const std::string& path, size_t most = SIZE_MAX) const {
    if (!isText(path)) return readFile(folder_ + path, UINT64_MAX, most);
    return has(path) ? std::optional(texts_->at(path).substr(0, most)) : std::nullopt;
  }
  void list(const std::string& folder, std::string_view ending, std::set<std::string>& paths) const {
    if (!isText(ending)) return listFiles(folder_, folder, ending, paths);
    for (const auto& [path, text] : *texts_)
      if (isIn(path, folder, ending)) paths.insert(path);
  }

 private:
  std::string folder_;
  std::shared_ptr<const Texts> texts_;
};

}  // namespace

struct Files::Impl {
  Bundle bundle;
  std::string writable;
  std::vector<std::string> folders;  // the first one is searched first
  bool packagesFirst = false;
  std::unordered_map<std::string, std::string> packageOf;  // by file
  std::map<std::string, Zip> packages;
  std::unordered_map<std::string, std::string> found;  // full paths by path; empty: nowhere
  std::map<std::string, Ini> inis;

  Ini& ini(const std::string& file) {
    const auto known = inis.find(file);
    if (known != inis.end()) return known->second;
    auto text = readFile(writable + file);
    if (!text) text = bundle.read(file);
    return inis.emplace(file, Ini(text.value_or(""))).first->second;
  }

  std::string search(const std::string& path) const {
    for (const std::string& folder : folders)
      if (isFile(folder + path)) return folder + path;
    return bundle.has(path) ? bundle.folder() + path : std::string();
  }

  // Opens a package when the first file in it is wanted.
  zip_t* open(const std::string& package) {
    const auto known = packages.find(package);
    if (known != packages.end()) return known->second.get();
    const std::string path = search(package);
    Zip zip(path.empty() ? nullptr : zip_open(path.c_str(), ZIP_RDONLY, nullptr));
    return zip ? (packages[package] = std::move(zip)).get() : nullptr;
  }

  std::optional<std::string> readPacked(const std::string& path, size_t most) {
    const auto package = packageOf.find(path);
    return package == packageOf.end() ? std::nullopt : unpack(open(package->second), path, most);
  }
};

Files::Files(std::string bundle, std::string writable)
    : impl_(new Impl{.bundle = Bundle(std::move(bundle)), .writable = std::move(writable)}) {}
Files::~Files() = default;

const std::string& Files::writable() const { return impl_->writable; }

void Files::addSearchPath(const std::string& folder) {
  std::erase(impl_->folders, folder);
  impl_->folders.insert(impl_->folders.begin(), folder);
  clearCache();
}

void Files::removeSearchPaths() {
  impl_->folders.clear();
  clearCache();
}

bool Files::addPackage(const std::string& name) {
  removePackage(name);  // a newer one may hold less
  zip_t* zip = impl_->open(name);
  if (!zip) return false;
  for (zip_int64_t i = 0; i < zip_get_num_entries(zip, 0); ++i)
    if (const char* file = zip_get_name(zip, zip_uint64_t(i), 0)) impl_->packageOf[slashed(file)] = name;
  return true;
}

void Files::removePackage(const std::string& name) {
  impl_->packages.erase(name);
  std::erase_if(impl_->packageOf, [&](const auto& entry) { return entry.second == name; });
}

void Files::removePackages() {
  impl_->packages.clear();
  impl_->packageOf.clear();
}

void Files::assign(std::string package, std::string file) { impl_->packageOf[slashed(file)] = std::move(package); }
void Files::setPackagesFirst(bool on) { impl_->packagesFirst = on; }
void Files::clearCache() { impl_->found.clear(); }

std::string Files::find(std::string_view path) {
  const std::string wanted = slashed(path);
  auto known = impl_->found.find(wanted);
  if (known == impl_->found.end()) known = impl_->found.emplace(wanted, impl_->search(wanted)).first;
  const std::string full = known->second;
  if (full.empty() && onMissing && !impl_->packageOf.contains(wanted)) onMissing(wanted);
  return full;
}

std::string Files::findWritable(std::string_view path) {
  const std::string wanted = slashed(path);
  for (const std::string& folder : impl_->folders)
    if (folder.starts_with(impl_->writable) && isFile(folder + wanted)) return folder + wanted;
  return {};
}

bool Files::exists(std::string_view path) { return !find(path).empty() || impl_->packageOf.contains(slashed(path)); }

std::optional<std::string> Files::read(std::string_view path, size_t most) {
  const std::string wanted = slashed(path);
  if (impl_->packagesFirst)
    if (auto bytes = readPacked(wanted, most)) return bytes;
  if (!find(wanted).empty()) return readLoose(wanted, most);
  return impl_->packagesFirst ? std::nullopt : readPacked(wanted, most);
}

std::optional<std::string> Files::readLoose(std::string_view path, size_t most) {
  const std::string wanted = slashed(path), full = find(wanted);
  if (full.empty()) return std::nullopt;
  auto bytes = full == impl_->bundle.folder() + wanted ? std::nullopt : readFile(full, LARGEST, most);
  return bytes ? bytes : impl_->bundle.read(wanted, most);
}

// The reader opens the package once more for itself, for the loop may be at the one that is open.
std::function<std::optional<std::string>()> Files::reader(std::string_view path) {
  const std::string wanted = slashed(path), loose = find(wanted);
  const auto package = impl_->packageOf.find(wanted);
  if (package == impl_->packageOf.end() || (!loose.empty() && !impl_->packagesFirst))
    return [loose] { return readFile(loose, LARGEST); };
  return [wanted, packed = impl_->search(package->second)] {
    return unpack(Zip(zip_open(packed.c_str(), ZIP_RDONLY, nullptr)).get(), wanted);
  };
}

std::optional<std::string> Files::readPacked(const std::string& path, size_t most) {
  auto bytes = impl_->readPacked(path, most);
  if (const auto package = impl_->packageOf.find(path); !bytes && package != impl_->packageOf.end())
    find(package->second);  // asks for the package, which may still be to come
  return bytes;
}

std::optional<std::string> Files::readShipped(std::string_view path) { return impl_->bundle.read(slashed(path)); }
std::optional<std::string> Files::readOwn(std::string_view path) { return readFile(impl_->writable + slashed(path)); }

bool Files::holds(const std::string& path, uint64_t size) const {
  return impl_->bundle.holds(path, size) ||
         std::ranges::any_of(impl_->folders, [&](const auto& folder) { return isOfSize(folder + path, size); });
}

std::vector<std::string> Files::list(const std::string& folder, std::string_view ending) {
  std::set<std::string> paths;
  impl_->bundle.list(folder, ending, paths);
  for (const std::string& start : impl_->folders) listFiles(start, folder, ending, paths);
  for (const auto& [file, package] : impl_->packageOf)
    if (isIn(file, folder, ending)) paths.insert(file);
  return {paths.begin(), paths.end()};
}

std::optional<std::string> readFile(const std::string& fullPath, uint64_t largest, size_t most) {
  if (!isFile(fullPath)) return std::nullopt;  // a folder opens, too
  std::ifstream file(fullPath, std::ios::binary | std::ios::ate);
  if (!file || uint64_t(file.tellg()) > largest) return std::nullopt;
  std::string bytes(std::min(size_t(file.tellg()), most), '\0');
  file.seekg(0);
  file.read(bytes.data(), std::streamsize(bytes.size()));
  return file ? std::optional(std::move(bytes)) : std::nullopt;
}

bool writeFile(const std::string& fullPath, std::string_view bytes) {
  std::error_code error;
  const fs::path folder = fs::path(fullPath).parent_path();
  fs::create_directories(folder, error);
  const std::string beside = fullPath + ".new";
  std::ofstream file(beside, std::ios::binary | std::ios::trunc);
  file.write(bytes.data(), std::streamsize(bytes.size()));
  file.close();
  if (file && flushToDisk(beside) && moveFile(beside, fullPath)) {
    flushToDisk(folder.empty() ? "." : folder.string());  // its new name, too; some disks cannot, and write it later
    return true;
  }
  fs::remove(beside, error);
  return false;
}

bool Files::write(const std::string& fullPath, std::string_view bytes) {
  const bool done = writeFile(fullPath, bytes);
  forget(fullPath);
  return done;
}

bool Files::replace(const std::string& fullPath, const std::string& by) {
  const bool done = moveFile(by, fullPath);
  forget(fullPath);
  return done;
}

void Files::forget(const std::string& fullPath) {
  std::erase_if(impl_->packages,
                [&](const auto& package) { return fullPath.ends_with(package.first); });  // opened anew
  clearCache();
}

bool Files::copyFromBundle(const std::string& path, const std::string& toFullPath) {
  if (isFile(toFullPath)) return true;
  const auto bytes = impl_->bundle.read(path);
  return bytes && write(toFullPath, *bytes);
}

// Only what the client itself may write can be removed.
bool Files::removeFolder(const std::string& fullPath) {
  std::error_code error;
  const std::string inside = fs::weakly_canonical(fullPath, error).string();
  const std::string writable = fs::weakly_canonical(impl_->writable, error).string();
  const std::string base = writable.ends_with('/') ? writable : writable + '/';
  if (writable.empty() || !inside.starts_with(base) || inside == base) return false;
  const bool done = removeAll(inside);
  clearCache();
  return done;
}

bool Files::removeOthers(const std::string& fullPath, const std::set<std::string>& kept) {
  std::error_code error;
  std::vector<fs::path> others, folders;
  for (fs::recursive_directory_iterator entry(fullPath, error), end; entry != end; entry.increment(error))
    if (fs::is_directory(entry->symlink_status(error)))
      folders.push_back(entry->path());
    else if (entry->is_regular_file(error) && !kept.contains(slashed(entry->path().string().substr(fullPath.size()))))
      others.push_back(entry->path());
  bool isChanged = false;
  for (const fs::path& file : others) isChanged |= fs::remove(file, error);
  // Empty folders take room, too. Each came before those within it, and one that still holds something stays.
  for (auto path = folders.rbegin(); path != folders.rend(); ++path) fs::remove(*path, error);
  clearCache();
  return isChanged;
}

std::string Files::iniText(const std::string& file, const std::string& section, const std::string& key,
                           const std::string& fallback) {
  const std::string* value = impl_->ini(file).find(section, key);
  return value ? *value : fallback;
}

void Files::setIni(const std::string& file, const std::string& section, const std::string& key,
                   const std::string& value) {
  impl_->ini(file).set(section, key, value);
}

bool Files::flushIni(const std::string& file) { return write(impl_->writable + file, impl_->ini(file).text()); }

// A walk down into the folders keeps each on the way open, and a process may have only some open. So what lies deeper
// comes to the top first.
bool removeAll(const std::string& fullPath) {
  const fs::path top = fullPath;
  std::error_code error;
  int raised = 0;
  for (bool getsOn = isFolder(top); getsOn;) {
    getsOn = false;
    for (fs::directory_iterator entry(top, error), end; entry != end; entry.increment(error)) {
      if (isFolder(entry->path())) getsOn |= emptyInto(top, entry->path(), raised);
      getsOn |= fs::remove(entry->path(), error);
    }
  }
  fs::remove(top, error);
  return !error;
}

uint32_t crc32(std::string_view bytes, uint32_t before) {
  return uint32_t(::crc32_z(before, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}

std::string sha256(std::string_view bytes) {
  std::array<unsigned char, EVP_MAX_MD_SIZE> sum;
  unsigned length = 0;
  EVP_Digest(bytes.data(), bytes.size(), sum.data(), &length, EVP_sha256(), nullptr);
  return fmt::format("{:02x}", fmt::join(sum.data(), sum.data() + length, ""));
}

}  // namespace engine
