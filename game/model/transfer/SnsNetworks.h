#pragma once
#include <algorithm>
#include <array>

#include "game/Varek.h"
#include "partner/social_kit/SocialKit.h"

namespace Varek::Model::Transfer {

using HolvetGameLib::SocialKit::Platform;

// The networks by which an account can be taken over, in the order of the screens.
enum eSnsType { Twitter, Facebook, Google, Apple };
constexpr std::array snsTypes{Twitter, Facebook, Google, Apple};
constexpr std::array snsPlatforms{Platform::Twitter, Platform::Facebook, Platform::Google, Platform::Apple};
using SnsStatuses = std::array<bool, snsTypes.size()>;  // which of them are linked

inline std::optional<eSnsType> SnsTypeOf(Platform platform) {
  const auto found = std::ranges::find(snsPlatforms, platform);
  if (found == snsPlatforms.end()) return {};
  return snsTypes[found - snsPlatforms.begin()];
}
inline const char* SnsName(eSnsType type) { return HolvetGameLib::SocialKit::NameOf(snsPlatforms[type]); }
// This device has no sign-in of Apple.
inline bool IsOffered(eSnsType type) { return type != Apple; }

}  // namespace Varek::Model::Transfer
