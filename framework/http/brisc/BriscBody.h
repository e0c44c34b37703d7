#pragma once
#include "engine/data/MessagePack.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "framework/http/brisc/BriscResContainer.h"

namespace Korvo {

// The bodies of the game's API in both directions: an envelope as MessagePack, enciphered with a key that is derived
// from the configured crypt key. Safe from any thread.
struct BriscBody {
  // Two bodies of one envelope differ.
  template <class T>
  static std::string Encode(const BriscReqContainer<T>& container) {
    return Encipher(Pack(container));
  }

  // None when the body is damaged, was made with another key or doesn't fit the record; the error then says why.
  template <class T>
  static std::optional<BriscResContainer<T>> Decode(std::string_view body, std::string_view url, std::string& error) {
    std::optional<BriscResContainer<T>> container;
    const auto packed = Decipher(body, error);
    if (!packed) return container;
    LogAnswer(*packed, url);
    if (!Unpack(*packed, container.emplace(), error)) container.reset();
    return container;
  }

  static std::string Encipher(std::string_view packed);
  static std::optional<std::string> Decipher(std::string_view body, std::string& error);
  static void LogAnswer(std::string_view packed, std::string_view url);  // when the debug log is on
};

}  // namespace Korvo
