/*
 * Starts the title once for each listed chapter of the story and checks that the chapter's own
 * effect shows and the start button can still be tapped.
 */
#include "game/model/user/UserGameProgressModel.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Model::QuestOutBattle::QuestMapGroupType;

struct Chapter {
  QuestMapGroupType type;
  const char* effect;
};

struct TitlePicture : PlayFixture, testing::WithParamInterface<Chapter> {};

TEST_P(TitlePicture, ShowsTheChaptersEffectAndStillTakesTheTap) {
  frameLength = 0.1;
  Return();
  // Has to be set before the title starts, which picks its effect by the stored type.
  Model::User::UserGameProgressModelRepository::SetQuestMapGroupType(GetParam().type);
  StartAtTitle();
  WaitUntil("the effect shows", [] { return IsShown(GetParam().effect); });
  Pass(4);
  Shot("title");
  Tap("topStartParts");
}

// The names from NameOf become parts of the test names, so they must differ.
INSTANTIATE_TEST_SUITE_P(, TitlePicture,
                         testing::Values(Chapter{QuestMapGroupType::Hatred, "topLogoRedImage"},
                                         Chapter{QuestMapGroupType::Real, "questCollapseBackGround"},
                                         Chapter{QuestMapGroupType::Fusion, "eff_characterCloud_parts1"},
                                         Chapter{QuestMapGroupType::Selection, "questSelectionEffBackground"}),
                         [](const auto& each) { return std::string(NameOf(each.param.type)); });

}  // namespace Play
