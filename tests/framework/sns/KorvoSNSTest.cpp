/*
 * Checks that a shared text is escaped before it becomes part of a URL.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sns/ISNSConfig.h"
#include "framework/sns/KorvoSNS.h"

namespace Korvo {

TEST(KorvoSNS, WhatIsSharedCannotAddToTheAddress) {
  std::vector<std::string> opened;
  Engine::Device::SetUrlOpener([&](const std::string& url) { opened.push_back(url); });
  DefaultContainer::Bind<ISNSConfig>(std::make_shared<ISNSConfig>());
  KorvoSNS::SendTwitterMessage("a&lang=b");
  KorvoSNS::SendLineMessage("#1");
  // Unescaped, "&lang=b" would be a parameter of its own and "#1" a fragment that never reaches
  // the server.
  EXPECT_THAT(opened, testing::ElementsAre(testing::EndsWith("/intent/tweet?text=a%26lang%3Db&lang=jp"),
                                           testing::EndsWith("/R/msg/text/?%231")));
}

}  // namespace Korvo
