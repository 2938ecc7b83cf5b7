#pragma once

#include <cstdint>
#include <memory>
#include <string>

namespace engine {

class Files;
class Network;

// The files that the published version consists of, and the fetching of those that are not here as listed.
class Downloads {
 public:
  Downloads(Files& files, Network& network);
  ~Downloads();

  void setChecking(bool on);  // compare checksums of local files, not only whether they are there with their size
  // False when there is a local copy that does not match the row. A large one of the right size is read meanwhile, on
  // another thread: offer() knows the result, and waits for it when it comes before areChecked().
  bool define(const std::string& path, uint32_t crc32, uint64_t size);
  bool areChecked() const;  // no local copy is being read any more
  void clear();             // the table and the record of errors

  // Fetches a list of files from one address into one folder. A file counts as finished when it lies on the disk with
  // its listed size and checksum; one that fails is tried again after a pause, up to three times. What has come of it
  // by then stays beside it, and need not come again.
  class Downloader {
   public:
    virtual ~Downloader() = default;
    virtual bool offer(const std::string& path) = 0;  // true: it must be fetched
    virtual void setEnabled(bool on) = 0;
    virtual int total() const = 0;
    virtual int finished() const = 0;
    virtual int failed() const = 0;          // given up after three tries
    virtual bool isDiskAtFault() const = 0;  // one of them came, but could not be written
    virtual bool isOutdated() const = 0;     // one of them is no longer as listed: there is a newer list
    virtual void retry() = 0;                // fetches the failed ones anew that are still as listed
    virtual uint64_t bytes() const = 0;
    virtual uint64_t totalBytes() const = 0;
  };
  std::shared_ptr<Downloader> make(std::string baseAddress, std::string folder);
  void setOnDemand(std::shared_ptr<Downloader> downloader);  // takes what need() asks for
  void need(const std::string& path);                        // a file was missing when it was wanted

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
