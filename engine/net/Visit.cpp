/*
 * Judges by address whether a curl transfer may connect. Whatever is not nearby passes, and so do
 * the server that answered and the player's proxies. Any other nearby address depends on who leads
 * there: the player's own request or a redirect. answered() keeps the server for later calls of
 * mayCall().
 */
#include "engine/net/Visit.h"

#include <netdb.h>
#include <netinet/in.h>

#include <cstdlib>
#include <memory>

#include "engine/core/Find.h"

namespace engine {

bool Visit::mayCall(CURL* transfer, const std::string& wanted, const sockaddr* at) {
  const Port to = portOf(at);
  if (!isNearby(to.address) || to.address == server_ || isProxy(to)) return true;
  long redirects = 0;
  curl_easy_getinfo(transfer, CURLINFO_REDIRECT_COUNT, &redirects);
  // No redirect, so the player asked for this himself: until something has answered any nearby
  // address will do, afterwards only the same wish.
  if (!redirects) return wanted_.empty() || wanted == wanted_;
  const auto leader = lastCalled(transfer);
  // A redirect may lead to a nearby address only if the transfer's latest connection went to that
  // very address.
  return leader && leader->address == to.address;  // to another port of its own, perhaps
}

void Visit::answered(CURL* transfer, const std::string& wanted) {
  if (!wanted_.empty() && wanted != wanted_) return;
  wanted_ = wanted;
  // Stays empty when a proxy was called last: its address says nothing about where the server is.
  server_.reset();
  if (const auto last = lastCalled(transfer); last && !isProxy(*last)) server_ = last->address;
}

// The proxies that the player's own system names may be anywhere, and decide by themselves whom they reach.
bool Visit::isProxy(const Port& port) {
  // Looked up once and kept, as resolving names can block; later changes of the environment are
  // not noticed.
  if (!proxies_) proxies_ = namedProxies();
  return contains(*proxies_, port);
}

std::vector<Visit::Port> Visit::namedProxies() {
  constexpr auto USUAL_PORT = "1080";
  std::vector<Port> all;
  // HTTP_PROXY in capitals is left out because curl does not read it either.
  for (const char* setting : {"http_proxy", "https_proxy", "HTTPS_PROXY", "all_proxy", "ALL_PROXY"}) {
    const char* address = std::getenv(setting);
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    // The flags admit a bare host with a port, and schemes that this curl does not support. A
    // setting that is missing or cannot be parsed is skipped.
    if (!address || curl_url_set(url.get(), CURLUPART_URL, address, CURLU_GUESS_SCHEME | CURLU_NON_SUPPORT_SCHEME))
      continue;
    char *host = nullptr, *port = nullptr;
    curl_url_get(url.get(), CURLUPART_HOST, &host, 0);
    curl_url_get(url.get(), CURLUPART_PORT, &port, 0);
    addrinfo* found = nullptr;
    // A name may have several addresses, and each counts as the proxy. `port` stays null when the
    // setting names none.
    if (host && getaddrinfo(host, port ? port : USUAL_PORT, nullptr, &found) == 0) {
      for (const addrinfo* at = found; at; at = at->ai_next) all.push_back(portOf(at->ai_addr));
      freeaddrinfo(found);
    }
    curl_free(host);
    curl_free(port);
  }
  return all;
}

Visit::Port Visit::portOf(const sockaddr* at) {  // its number stands at the same place in both kinds
  return {netAddress(at).value_or(NetAddress{}), ntohs(reinterpret_cast<const sockaddr_in*>(at)->sin_port)};
}

std::optional<Visit::Port> Visit::lastCalled(CURL* transfer) {
  const char* numbers = nullptr;
  long port = 0;
  curl_easy_getinfo(transfer, CURLINFO_PRIMARY_IP, &numbers);
  curl_easy_getinfo(transfer, CURLINFO_PRIMARY_PORT, &port);
  const auto address = numbers ? netAddress(std::string(numbers)) : std::nullopt;
  return address ? std::optional(Port{*address, int(port)}) : std::nullopt;
}

}  // namespace engine
