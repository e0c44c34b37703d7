/*
 * Checks that the player's language decides between the Asian server and the other one, and that a
 * player id belongs to a server by its first letter.
 */
#include <gtest/gtest.h>

#include "framework/config/Deployment.h"
#include "game/global/ServerDetachManager.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

TEST(ServerDetachManager, FindsTheRegionByThePlayersLanguage) {
  Deployment::SetCurrent(Deployment::Load("deployment/local.json"));
  struct {
    LanguageType language;
    bool isAsia;
    const char* ownPlayer;
    const char* otherPlayer;
  } cases[] = {{LanguageType::KR, true, "a123", "N123"}, {LanguageType::DE, false, "n123", ""}};
  for (const auto& it : cases) {
    LocalizationManager::SetLanguage(it.language);
    // Made anew after each change of language, so that it starts from the language under test.
    ServerDetachManager manager;
    EXPECT_EQ(manager.IsAsiaServer(), it.isAsia);
    // The letter counts in lower case too, and an empty id belongs to no server.
    EXPECT_TRUE(manager.CompareServerByPlayerId(it.ownPlayer));
    EXPECT_FALSE(manager.CompareServerByPlayerId(it.otherPlayer));
  }
}

}  // namespace Quarn
