#include "realm/VersionService.h"

#include <zip.h>

#define ASIO_STANDALONE
#include <asio.hpp>
#include <charconv>
#include <mutex>
#include <thread>

#include "engine/core/Value.h"
#include "engine/files/Files.h"

namespace {

using asio::ip::tcp;

std::string zipped(const std::map<std::string, std::string>& files) {
  zip_error_t error;
  zip_source_t* source = zip_source_buffer_create(nullptr, 0, 0, &error);
  zip_source_keep(source);
  zip_t* zip = zip_open_from_source(source, ZIP_TRUNCATE, &error);
  for (const auto& [name, text] : files)
    zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), ZIP_FL_OVERWRITE);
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

// As a link names it: one of the newer kind has colons of its own.
std::string hostOf(const std::string& address) {
  return address.find(':') == address.npos ? address : "[" + address + "]";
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
  asio::io_context context;
  tcp::acceptor acceptor;
  std::thread thread;
  mutable std::mutex mutex;
  std::map<std::string, std::string> files;  // by path
  std::map<std::string, int> refused, asked;
  std::vector<std::shared_ptr<tcp::socket>> silent;  // peers that wait for ever
  const std::string base;                            // of all addresses

  explicit Impl(const Place& place)
      : acceptor(context, tcp::endpoint(asio::ip::make_address(place.address), uint16_t(place.port))),
        base("http://" + hostOf(place.address) + ":" + std::to_string(acceptor.local_endpoint().port()) + "/") {}

  std::string answer(std::string path) {
    path = unescaped(path.substr(0, path.find('?')));
    const std::lock_guard lock(mutex);
    ++asked[path];
    const auto file = files.find(path);
    const int status = refused.contains(path) ? refused[path] : file == files.end() ? 404 : 200;
    if (status == SILENCE) return {};
    const std::string body = status == 200 ? file->second : "";
    return "HTTP/1.1 " + std::to_string(status) + " -\r\nContent-Length: " + std::to_string(body.size()) +
           "\r\nConnection: close\r\n\r\n" + body;
  }

  void accept() {
    acceptor.async_accept([this](auto error, tcp::socket peer) {
      if (error == asio::error::operation_aborted) return;
      if (!error) serve(std::make_shared<tcp::socket>(std::move(peer)));
      accept();
    });
  }

  void serve(std::shared_ptr<tcp::socket> peer) {
    auto request = std::make_shared<std::string>();
    asio::async_read_until(
        *peer, asio::dynamic_buffer(*request, 8192), "\r\n\r\n", [this, peer, request](auto error, size_t) {
          if (error || !request->starts_with("GET /")) return;
          auto reply = std::make_shared<std::string>(answer(request->substr(5, request->find(' ', 5) - 5)));
          if (reply->empty()) return silent.push_back(peer);
          asio::async_write(*peer, asio::buffer(*reply), [peer, reply](auto, size_t) {});
        });
  }
};

VersionService::VersionService(Published published, const Place& place) : impl_(std::make_unique<Impl>(place)) {
  publish(std::move(published));
  impl_->accept();
  impl_->thread = std::thread([this] { impl_->context.run(); });
}

VersionService::~VersionService() {
  impl_->context.stop();
  impl_->thread.join();
}

std::string VersionService::address(const std::string& path) const { return impl_->base + path; }

void VersionService::publish(Published published) {
  engine::Value reply = engine::Value::record({{"clientVer", published.appVersion},
                                               {"clientUpdateUrl", published.appAddress},
                                               {"resourceVer", published.resourceVersion},
                                               {"resourceUpdateUrl", impl_->base + "resources/"}});
  reply.names()["servers"] = engine::readJson(published.gameServers).value_or(engine::Value());
  if (published.underReview) reply.names()["resReviewUpdateUrl"] = impl_->base + "resources/";
  std::map<std::string, std::string> files{{"version", engine::writeJson(reply)},
                                           {"resources/pkginfo.pkg", packageInfo(published)}};
  for (const Resource& r : published.resources)
    files["resources/" + r.path] = r.servedAs.empty() ? r.bytes : r.servedAs;
  const std::lock_guard lock(impl_->mutex);
  impl_->files = std::move(files);
}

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

int VersionService::asked(const std::string& path) const {
  const std::lock_guard lock(impl_->mutex);
  const auto found = impl_->asked.find(path);
  return found == impl_->asked.end() ? 0 : found->second;
}
