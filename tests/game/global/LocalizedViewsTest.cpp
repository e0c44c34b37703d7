/*
 * Checks what the player sees through labels, story text sizes and web addresses once the language
 * is known. All of them ask LocalizationManager for the language, but a label does so only at
 * certain moments, while addresses follow it at each call.
 */
#include <gtest/gtest.h>

#include "engine/data/Json.h"
#include "framework/config/Deployment.h"
#include "game/global/WebUrlLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizedViews.h"

namespace Quarn {

TEST(LocalizedViewsTest, ATextFollowsTheLanguageWhenItIsEnabledAgain) {
  const auto label = SceneObject::Create("label");
  const auto view = label->AddComponent<LocalizedText>();
  view->LocalizationKey = 51098;
  view->TextLocalize();
  EXPECT_EQ(view->text->GetText(), "Europe");

  // New boot texts alone do not reach a label that is already showing one. It has to be switched
  // off and on, which makes it fetch its text again.
  LocalizationManager::SetLanguage(LanguageType::VN);
  LocalizationManager::LoadTranslateBootDB();
  EXPECT_EQ(view->text->GetText(), "Europe");
  label->SetActive(false);
  label->SetActive(true);
  EXPECT_EQ(view->text->GetText(), "Châu Âu");
}

TEST(LocalizedViewsTest, StoriesAreWrittenInTheSizeOfTheLanguage) {
  const auto view = SceneObject::Create("story")->AddComponent<LanguageTextSetting>();
  // Without authored settings the view falls back on sizes of its own.
  EXPECT_EQ(view->GetSelectLanguageTextSize(LanguageTextSetting::BIG), 44);
  // Type 1 is Korean, and -1 serves languages without an entry, such as Vietnamese here. BIG is
  // the second size and SUPER_BIG the third.
  const auto sizes =
      Json::Parse(R"([{"type": 1, "sizeArray": [20, 30, 90]}, {"type": -1, "sizeArray": [24, 36, 120]}])");
  std::vector<TextSizeSetting> settings;
  ASSERT_TRUE(ReadAuthored(*sizes, settings));
  view->textSizeSettings = settings;
  EXPECT_EQ(view->GetLanguageTextSize(LanguageType::KR, LanguageTextSetting::BIG), 30);
  EXPECT_EQ(view->GetLanguageTextSize(LanguageType::VN, LanguageTextSetting::SUPER_BIG), 120);
}

TEST(LocalizedViewsTest, WebPagesInThePlayersLanguage) {
  auto& loader = WebUrlLoader::Instance();
  const std::string document = "/web/legal_document/get_trading_and_payment_document";
  EXPECT_EQ(loader.GetLocalizedURL(document), document + "?language=en");
  EXPECT_EQ(loader.GetLocalizedURL("/web/other"), std::nullopt);
  // The second entry has no key and must not answer for other pages.
  loader.InitializeLoader(R"({"WebUrlList": [{"Key": "123", "KR": "korean", "FR": "french"}, {"FR": "of no page"}]})");
  LocalizationManager::SetLanguage(LanguageType::FR);
  // The announcement's number in the query is the key, and the rest of the query does not matter.
  EXPECT_EQ(loader.GetLocalizedURL("/web/announce?announceMstId=123&x=1"), "french");
  EXPECT_EQ(loader.GetLocalizedURL("/web/other"), std::nullopt);
  LocalizationManager::SetLanguage(LanguageType::JP);
  // The entry has no Japanese address, so the Korean one is used.
  EXPECT_EQ(loader.GetLocalizedURL("123"), "korean");

  // The live host at the front of a listed address is replaced by the staging host, and the path
  // stays.
  Deployment::SetCurrent({.profileMaker = "https://live", .stagingProfileMaker = "http://staging"});
  loader.InitializeLoader(R"({"WebUrlList": [{"Key": "draw", "Type": 1, "KR": "https://live/ko"}]})");
  EXPECT_EQ(loader.GetLocalizedURL("draw"), "http://staging/ko");
}

}  // namespace Quarn
