/*
 * Answers HTTP requests from a map of paths to bytes held in memory. publish() builds that map
 * anew, with the JSON reply, a zip of two CSV lists and the resources, and swaps it in under the
 * mutex that answer() takes too, so a request sees either the old set or the new one. serve()
 * replaces a single entry until then, while refuse() keeps its statuses in a separate map that
 * outlasts a publish.
 */
#include "realm/VersionService.h"

#include <zip.h>

#include <algorithm>
#include <charconv>
#include <mutex>

#include "engine/core/Value.h"
#include "engine/files/Files.h"
#include "realm/HttpServer.h"

namespace {

std::string zipped(const std::map<std::string, std::string>& files) {
  zip_error_t error;
  zip_source_t* source = zip_source_buffer_create(nullptr, 0, 0, &error);
  // zip_close() gives up one reference to the source; this extra one keeps the bytes readable
  // until zip_source_free().
  zip_source_keep(source);
  zip_t* zip = zip_open_from_source(source, ZIP_TRUNCATE, &error);
  for (const auto& [name, text] : files)
    zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), ZIP_FL_OVERWRITE);
  // The entries are read and written here, so the texts in files must stay alive and unchanged
  // until now.
  zip_close(zip);
  zip_source_open(source);
  zip_source_seek(source, 0, SEEK_END);
  std::string bytes(size_t(zip_source_tell(source)), '\0');
  zip_source_seek(source, 0, SEEK_SET);
  zip_source_read(source, bytes.data(), bytes.size());
  zip_source_close(source);
  zip_source_free(source);
  return bytes;
}

std::string unescaped(std::string_view address) {
  std::string path;
  for (size_t i = 0; i < address.size(); ++i) {
    const char* digits = address.data() + i + 1;
    unsigned code = 0;
    // Two hex digits must follow: %2F becomes a slash, while %zz or a % at the end stays as it is.
    if (address[i] == '%' && i + 2 < address.size() &&
        std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) {
      path += char(code);
      i += 2;
    } else {
      path += address[i];
    }
  }
  return path;
}

std::string packageInfo(const VersionService::Published& published) {
  std::string resources = "resources\npath,crc32,size,weight\n", packages = "packages\npackage,file\n";
  for (const auto& r : published.resources)
    resources += r.path + "," + std::to_string(engine::crc32(r.bytes)) + "," + std::to_string(r.bytes.size()) + "," +
                 std::to_string(r.weight) + "\n";
  for (const auto& [package, file] : published.packaged) packages += package + "," + file + "\n";
  return zipped({{"reslist.csv", resources}, {"pkgfilelist.csv", packages}});
}

}  // namespace

struct VersionService::Impl {
  mutable std::mutex mutex;
  std::map<std::string, std::string> files;  // by path
  std::map<std::string, int> refused, asked;
  // Declared last, so that the mutex and maps its handler uses are built before it and destroyed
  // after it.
  HttpServer server;

  explicit Impl(const Place& place) : server([this](const std::string& path) { return answer(path); }, place) {}

  std::string answer(std::string path) {
    // The query goes before decoding, so an escaped question mark stays in the path:
    // /version?platform=pc becomes version.
    path = unescaped(path.substr(1, path.find('?') - 1));
    const std::lock_guard lock(mutex);
    const auto file = files.find(path);
    if (file != files.end() || refused.contains(path)) ++asked[path];  // there is no end of paths that lead nowhere
    // A refusal wins over a file, and also works for a path that has none.
    const int status = refused.contains(path) ? refused[path] : file == files.end() ? 404 : 200;
    if (status == SILENCE) return {};
    return HttpServer::status(std::to_string(status) + " -", status == 200 ? file->second : "");
  }
};

// The server has to exist first, because publish() puts its address into the reply.
VersionService::VersionService(Published published, const Place& place) : impl_(std::make_unique<Impl>(place)) {
  publish(std::move(published));
}
VersionService::~VersionService() = default;

std::string VersionService::addressAt(std::string place) {
  // The settings keep the address in a line, and another line would be another setting.
  if (place.empty() || std::ranges::any_of(place, [](unsigned char sign) { return sign <= ' ' || sign == 127; }))
    return {};
  std::string scheme = "http://", path;
  if (const size_t end = place.find("://"); end != place.npos) {
    scheme = place.substr(0, end + 3);
    place.erase(0, end + 3);
  }
  if (const size_t end = place.find_first_of("/?#"); end != place.npos) {
    path = place.substr(end);
    place.erase(end);
  }
  if (place.empty()) return {};
  // Several colons without brackets mean a bare IPv6 address: ::1 becomes [::1], which leaves room
  // for a port.
  if (place[0] != '[' && std::ranges::count(place, ':') > 1) place = "[" + place + "]";
  // Whoever names a path gets it unchanged, and no port is added.
  if (!path.empty() && path != "/") return scheme + place + path;
  // Colons inside the brackets don't count: [::1]:80 has a port, [::1] has none.
  const bool hasPort = place.find(':', place[0] == '[' ? place.find(']') : 0) != place.npos;
  return scheme + place + (hasPort ? "" : ":" + std::to_string(PORT)) + "/" + REQUEST;
}

std::string VersionService::address(const std::string& path) const { return impl_->server.address() + path; }

void VersionService::publish(Published published) {
  engine::Value reply = engine::Value::record({{"clientVer", published.appVersion},
                                               {"clientUpdateUrl", published.appAddress},
                                               {"resourceVer", published.resourceVersion},
                                               {"resourceUpdateUrl", impl_->server.address() + "resources/"}});
  if (!published.build.empty()) reply.names()["build"] = published.build;
  // A list that cannot be read as JSON becomes an empty Value, and the rest is still published.
  reply.names()["servers"] = engine::readJson(published.gameServers).value_or(engine::Value());
  if (published.underReview) reply.names()["resReviewUpdateUrl"] = impl_->server.address() + "resources/";
  std::map<std::string, std::string> files{{"version", engine::writeJson(reply)},
                                           {"resources/pkginfo.pkg", packageInfo(published)}};
  for (const Resource& r : published.resources)
    files["resources/" + r.path] = r.servedAs.empty() ? r.bytes : r.servedAs;
  // Locked only for the swap, so requests need not wait while the lists are zipped.
  const std::lock_guard lock(impl_->mutex);
  impl_->files = std::move(files);
}

// The file itself stays in place, which is why status 0 can bring it back.
void VersionService::refuse(const std::string& path, int status) {
  const std::lock_guard lock(impl_->mutex);
  if (status)
    impl_->refused[path] = status;
  else
    impl_->refused.erase(path);
}

void VersionService::serve(const std::string& path, std::string bytes) {
  const std::lock_guard lock(impl_->mutex);
  impl_->files[path] = std::move(bytes);
}

// Counted under the decoded path without its query, so the version request is found as version,
// not as REQUEST. Refused requests count too, and publish() does not reset the numbers.
int VersionService::asked(const std::string& path) const {
  const std::lock_guard lock(impl_->mutex);
  const auto found = impl_->asked.find(path);
  return found == impl_->asked.end() ? 0 : found->second;
}
