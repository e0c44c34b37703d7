/*
 * Tries the language popup on a small screen of its own, which hands the popup its data, takes the
 * choice back on OK and keeps it for the next opening. Choose() goes once through that circle, so
 * each result builds on the one before and the order of the checks matters.
 */
#include "game/config/bbs/BbsConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using InitData = BbsLanguageSelectPopupParts::InitData;

class LanguageScreen : public BaseController, public IBbsLanguageSelectEventHandler {
 public:
  WIRED(BbsThreadListRefineButton, refineButton);
  WIRED(BbsLanguageRefineParts, refineParts);
  InitData data;

  void OnClickLanguageSelectButton() override { OnShowPopup(Config::BbsConfig::LanguageSelectPopupName, data); }
  // The popup has to be closed before it reports. It hands over 16 languages with their states,
  // not just the chosen ones, so the map can be stored whole.
  void OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) override {
    EXPECT_FALSE(IsOpenPopup());
    EXPECT_EQ(filterTypeList.size(), 16u);
    data.selectValue.FiilterTypeList = filterTypeList;
    refineParts->SetIsRefineButtonToggle(!Chosen().empty());
  }
  std::string Chosen() const {
    std::string chosen;
    for (const auto& [code, isOn] : data.selectValue.FiilterTypeList)
      if (isOn) chosen += LanguageUserCodeData::GetLanguageUserCodeName(code, true) + " ";
    return chosen;
  }
};
SCENE("LanguageScreen", LanguageScreen);

}  // namespace

struct LanguageSelectWalk : PlayFixture {
  // Taps the languages' buttons by their places and gives back what OK reports.
  std::string Choose(std::initializer_list<int> taps, bool resets = false) {
    Tap("refineButton");
    if (resets) Tap("resetButton");
    for (const int place : taps) Tap("selectLanguageContainer/buttons#" + std::to_string(place));
    Tap("okButton");
    SeeNoPopup();
    return Screen().Chosen();
  }
  // Works while LanguageScreen is the current controller; on another screen there would be no such
  // component to refer to.
  static LanguageScreen& Screen() { return *BaseController::Instance()->GetObject().GetComponent<LanguageScreen>(); }
};

TEST_F(LanguageSelectWalk, AFilterHoldsSeveralLanguagesAndAThreadOne) {
  Start("LanguageScreen");
  Screen().data = {.canMultiSelect = true, .title = "Filter", .groupTitle = "Language"};
  // The second tap on place 4 takes the first one back. The names come in the order of the map's
  // keys, not of the taps.
  EXPECT_EQ(Choose({0, 2, 4, 4}), "日本語 English ");
  EXPECT_EQ(Choose({5}, true), "Español ");
  EXPECT_EQ(Choose({1, 2}), "한국어 English Español ");

  // What was stored is all shown, until one is tapped.
  Screen().data.canMultiSelect = Screen().data.isToggle = false;
  EXPECT_EQ(Choose({}), "한국어 English Español ");
  EXPECT_EQ(Choose({3}), "Deutsch ");
  // With a single choice, tapping the chosen language again doesn't switch it off, and the reset
  // below leaves it too.
  EXPECT_EQ(Choose({3}), "Deutsch ");
  EXPECT_EQ(Choose({}, true), "Deutsch ");
  Screen().data.languageUserCode = LanguageUserCode::POLISH;
  // The preset language is switched on beside the stored one, not instead of it.
  EXPECT_EQ(Choose({}), "Deutsch Polski ");
}

}  // namespace Play
