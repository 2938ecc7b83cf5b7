#include <benchmark/benchmark.h>

#include "bench/Scratch.h"
#include "engine/device/Device.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "launch/Cache.h"
#include "launch/Host.h"
#include "launch/Launcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "realm/VersionService.h"

namespace {

// From the start of the client to the game, over a version of 20,000 small files that are all here already. After an
// update the checksum of each is compared; without one only its presence counts.
void startsOver20000Files(benchmark::State& state) {
  const std::string writable = SCRATCH.path + "launch/";
  VersionService::Published published{.resourceVersion = state.range(0) ? "1.0.1" : "1.0.0"};
  for (int i = 0; i < 20000; ++i) {
    const std::string path = "data/pictures/" + std::to_string(i) + ".png";
    published.resources.push_back({path, std::string(2000, char('a' + i % 26))});
    published.packaged.emplace_back("pictures.pkg", "packed/" + path);
  }
  VersionService service(published);
  const auto visit = [&](Engine& engine) {
    engine.files.setIni("version.ini", "version", "resVer", "1.0.0");  // whatever the game ships
    engine.device.setSdk("UpdateUrl", service.address());
  };
  {
    Engine engine({.bundle = engine::dataFolder(), .writable = writable});
    visit(engine);
    for (const auto& resource : published.resources)
      writeQuickly(hostFolder() + "update/" + resource.path, resource.bytes);
  }

  for (auto _ : state) {
    Engine engine({.bundle = engine::dataFolder(), .writable = writable});
    visit(engine);
    for (const char* key : {"appVer", "resVer"})
      cache("version", key, engine.files.iniText("version.ini", "version", key, ""), hostFolder());
    engine.schedule(0, {[&engine] {
                      if (PrecedureManager::getInstance().getCurrentPrecedureId() == PRECEDURE_LOGIN) engine.exit();
                    }});
    startClient(engine);
    engine.run();
  }
  engine::Files("", SCRATCH.path).removeFolder(writable);
}
BENCHMARK(startsOver20000Files)
    ->ArgName("update")
    ->Arg(0)
    ->Arg(1)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(3)
    ->UseRealTime();

}  // namespace
