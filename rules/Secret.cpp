#include "rules/Secret.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <algorithm>
#include <cstring>
#include <random>

#include "engine/core/Fault.h"
#include "rules/ForRealm.h"

std::string newSecret() {
  std::random_device chance;
  std::string secret;
  for (int i = 0; i < 4; ++i) secret += fmt::format("{:08x}", chance());
  return secret;
}

// The numbers are those that AES in counter mode hides a text with. To go on with them, or to find the secret, one
// would have to break that.
SecretRow::SecretRow(const Secret& secret, uint32_t number, int64_t begun)
    : cipher_(EVP_CIPHER_CTX_new(), [](void* cipher) { EVP_CIPHER_CTX_free(static_cast<EVP_CIPHER_CTX*>(cipher)); }) {
  std::array<unsigned char, 32> key{};
  std::array<unsigned char, 16> from{};  // the last four are the counter
  std::copy_n(secret.key.begin(), std::min(secret.key.size(), key.size()), key.begin());
  std::memcpy(from.data(), &begun, sizeof begun);
  std::memcpy(from.data() + sizeof begun, &number, sizeof number);
  auto* const cipher = static_cast<EVP_CIPHER_CTX*>(cipher_.get());
  if (EVP_EncryptInit_ex(cipher, EVP_aes_256_ctr(), nullptr, key.data(), from.data()) != 1)
    throw engine::Fault("there is no luck");
}

uint32_t SecretRow::operator()() {
  if (next_ == numbers_.size()) {
    constexpr std::array<unsigned char, sizeof numbers_> NOTHING{};
    int length = 0;
    auto* const to = reinterpret_cast<unsigned char*>(numbers_.data());
    if (EVP_EncryptUpdate(static_cast<EVP_CIPHER_CTX*>(cipher_.get()), to, &length, NOTHING.data(), NOTHING.size()) !=
        1)
      throw engine::Fault("the luck has run out");
    next_ = 0;
  }
  return numbers_[next_++];
}

std::optional<SecretRow> secretRowOf(uint32_t number, int64_t begun) {
  const Secret* latest = nullptr;
  if (ForRealm::secrets)
    for (const Secret& secret : *ForRealm::secrets)
      if (secret.since <= begun) latest = &secret;
  return latest ? std::optional<SecretRow>(std::in_place, *latest, number, begun) : std::nullopt;
}

uint32_t luckOf(uint32_t number, int64_t begun) {
  auto row = secretRowOf(number, begun);
  return row ? (*row)() : number;
}

uint32_t newLuck(uint32_t number) {
  if (!ForRealm::secrets) return number;
  thread_local std::random_device chance;  // to open it takes longer than to ask it a hundred times
  return chance();
}
