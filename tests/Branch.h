#pragma once

// A copy of the whole program tries something, and this one goes on as if nothing had been.

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstring>
#include <functional>
#include <string>

#include "engine/core/Log.h"

// Gives what the copy has told by an exception, be it a crash; empty: all went well.
inline std::string branch(const std::function<void()>& play) {
  constexpr unsigned LONGEST = 300;  // seconds, on a busy machine
  int ends[2];
  if (pipe(ends)) return "there is no pipe";
  const pid_t child = fork();
  if (child < 0) return "there is no branch";
  if (!child) {
    std::signal(SIGALRM, SIG_DFL);
    alarm(LONGEST);
    for (const int output : {STDOUT_FILENO, STDERR_FILENO}) dup2(ends[1], output);
    engine::setLogEnabled(false);
    int result = 1;
    try {
      play();
      result = 0;
    } catch (const std::exception& failure) {
      std::fprintf(stderr, "%s\n", failure.what());
    }
    _exit(result);
  }
  close(ends[1]);
  std::string said;
  char bytes[4096];
  for (ssize_t count; (count = read(ends[0], bytes, sizeof bytes)) > 0;) said.append(bytes, size_t(count));
  close(ends[0]);
  int status = 0;
  waitpid(child, &status, 0);
  if (!status) return "";
  if (WIFSIGNALED(status)) said += strsignal(WTERMSIG(status));
  return said.empty() ? "the program has ended" : said;
}
