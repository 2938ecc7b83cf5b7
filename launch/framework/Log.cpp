/*
 * Hands the client's texts to the engine's log with their levels translated, and raises failed
 * assertions as a Fault.
 */
#include "launch/framework/Log.h"

#include "engine/core/Log.h"

namespace {

struct DebugSwitch : Singleton<DebugSwitch> {
  bool on = false;
};

}  // namespace

bool Log::isDebug() { return DebugSwitch::getInstance().on; }
void Log::setDebug(bool on) { DebugSwitch::getInstance().on = on; }
void Log::SetEnable(bool on) { setLogEnabled(on); }

void Log::write(Level level, const std::string& text) {
  log(level == LogLevelError ? LogLevel::Error : level == LogLevelWarning ? LogLevel::Warning : LogLevel::Debug, text);
}

// The text goes to the log first, so it does not depend on who catches the Fault.
void Log::fail(const std::string& text) {
  log(LogLevel::Assert, text);
  throw_(text);
}

void Log::throw_(const std::string& what) { throw Fault(what); }
