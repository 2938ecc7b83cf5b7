/*
 * Turns a type into a readable name for log lines.
 */
#pragma once

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>

// As it stands in the code, for the log.
inline std::string classNameOf(const std::type_info& type) {
  // The demangler allocates with malloc, hence std::free. If it fails, the pointer is null and the
  // raw name is used.
  const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr),
                                                    std::free);
  const std::string_view whole = name ? name.get() : type.name(), nowhere = "(anonymous namespace)::";
  return std::string(whole.starts_with(nowhere) ? whole.substr(nowhere.size()) : whole);
}
