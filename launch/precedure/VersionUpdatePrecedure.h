#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/net/Downloads.h"
#include "launch/framework/PrecedureManager.h"
#include "launch/framework/WorkQueue.h"
#include "launch/framework/net/HttpHelper.h"
#include "launch/precedure/PublishedFiles.h"

// The launcher's visible life: the logo, the version check, the registration and download of resources. It ends with
// the start of the game, or with a restart of the launcher.
class VersionUpdatePrecedure : public BasePrecedure, public HttpListener {
 public:
  void onActive(int lastId) override;

 private:
  void onHttpResponse(const std::string& address, const std::string& body, int tag) override;
  void onHttpError(const std::string& address, int code, int tag) override;

  void initReport();
  void afterLogo();
  void startFirst();
  void offerOwnRealm();
  void startCheckUpdate();
  bool checkAppVersion();
  void askForNewApp(const std::string& where);
  void checkPkgInfo();
  void judgeFiles();
  void fetchPkgInfo();

  void startDefineResource();
  bool initPkgCsvInfo();
  bool removeLeft();
  void playAsShipped();
  void refuseLists();
  void onStartDefineResource();
  void onEndDefineResource();
  void awaitChecks();  // of the large files
  void onStartDownload();
  void askForDownload();
  void doDownload();
  void pollDownload();
  void onFinishDownload();
  bool removeWithdrawn();
  void finish();

  std::vector<ResourceRow> resListCsv;
  std::vector<PackageRow> pkgFileListCsv;
  Own<WorkQueue> workQueue;
  std::shared_ptr<Downloads::Downloader> downloader;
  TimerOwner poll_;
  bool pkgInfoFetched_ = false;
};

// The address of the version service. Channels that share a service are told apart by a part of it.
std::string versionAddress();
