/*
 * Resolves links against a page and checks which of them stay within its origin, meaning the same
 * scheme, host and port.
 */
#include <gtest/gtest.h>

#include "engine/net/Url.h"

namespace Engine {

// This decides who gets the session's cookie.
TEST(Url, OnlyTheSameSchemeHostAndPortAreOneOrigin) {
  const std::string page = "https://game.example/web/announce?id=1";
  // A relative link keeps the page's origin, 443 is what https uses anyway, and the case of a host
  // does not matter. A link starting with // takes over only the scheme. What stands before an @
  // is a user name, so that link goes to other.example.
  const std::pair<const char*, bool> links[] = {{"body?id=2", true},
                                                {"https://GAME.example:443/", true},
                                                {"http://game.example/", false},
                                                {"https://game.example:8443/", false},
                                                {"//other.example/a", false},
                                                {"https://game.example.other.example/", false},
                                                {"https://game.example@other.example/", false},
                                                {"file:///etc/passwd", false}};
  for (const auto& [link, isSame] : links) EXPECT_EQ(Url::IsSameOrigin(Url::Resolve(page, link), page), isSame) << link;
  // Two empty addresses are equal as text but have no origin to share.
  EXPECT_FALSE(Url::IsSameOrigin("", ""));
}

}  // namespace Engine
