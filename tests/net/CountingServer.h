/*
 * Counts requests by path under a mutex, in a base that is built before the server and destroyed
 * after it.
 */
#pragma once

#include <map>
#include <mutex>

#include "realm/HttpServer.h"

struct PathCounts {
  int asked(const std::string& path) {
    const std::lock_guard lock(mutex);
    return counts[path];
  }
  std::mutex mutex;
  std::map<std::string, int> counts;
};

// Remembers how often it was asked for each path.
struct CountingServer : PathCounts, HttpServer {
  explicit CountingServer(Answer answer, const Place& place = {})
      : HttpServer(
            [this, answer = std::move(answer)](const std::string& path) {
              {
                // Released before answer runs, which may therefore call asked() and finds the
                // current request already counted.
                const std::lock_guard lock(mutex);
                ++counts[path];
              }
              return answer(path);
            },
            place) {}
};
