/*
 * Fills the headings above the area map and above the stage list, and passes level choices on to
 * the current screen. Each heading subscribes once in OnCreate and takes its data later, as often
 * as needed. A chosen level travels from the switch through TellScreenOfLevel to the screen's
 * handler; the heading itself changes when it is given new data.
 */
#include "game/view/quest_out_battle/QuestHeadings.h"

#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/quest_out_battle/area/QuestAreaMenuModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"

namespace Varek::View::QuestOutBattle {
namespace {

void TellScreenOfLevel(QuestLevelType level) {
  CurrentScreen::Send<IQuestChangeMapLevelButtonEventHandller>(
      [level](auto& screen) { screen.OnClickChangeMapLevelButton(level); });
}

}  // namespace

void QuestMapLevel::SetQuestMapLevelView(const QuestAreaMenuModel& map) {
  Show(map.varekQuestMapMstModel.MapGroupLv(), map.canHardMode);
}

void QuestMapMenuHeading::OnCreate() {
  // The movie buttons stay hidden until a map's data says that there is something to play.
  questNoticeMovieButton->GetObject().SetActive(false);
  questIntroductionMovieButton->GetObject().SetActive(false);
  // This gives the switch a level before it has a map, with the hard button shown but disabled.
  questMapLevel->Show(QuestLevelType::Normal, false);
  questMapLevel->onLevelChosen.Add(TellScreenOfLevel);
}

void QuestMapMenuHeading::SetQuestMapTitleView(const QuestAreaMenuModel& map) {
  questMapNameValue->SetQuestMapNameValueView(map.varekQuestMapMstModel->name);
  questMapLevel->SetQuestMapLevelView(map);
  SetNoticeMovieButton(map);
  SetIntroductionMovieButton(map);
}

void QuestMapMenuHeading::SetNoticeMovieButton(const QuestAreaMenuModel& map) {
  const auto& movies = map.questAreaMovieDataModel;
  // Permission alone is not enough: an id of 0 keeps the button hidden. The introduction button
  // goes by the same id with a permission of its own.
  questNoticeMovieButton->GetObject().SetActive(movies.canShowNoticeMovie && movies.movieResourceMstId != 0);
}

void QuestMapMenuHeading::SetIntroductionMovieButton(const QuestAreaMenuModel& map) {
  const auto& movies = map.questAreaMovieDataModel;
  questIntroductionMovieButton->GetObject().SetActive(movies.canShowIntroductionMovie &&
                                                      movies.movieResourceMstId != 0);
}

// Subscribing here rather than in SetData keeps one click from being reported several times after
// the heading is refilled.
void QuestStageMenuHeading::OnCreate() { questMapLevel->levelSwitch->onLevelChosen.Add(TellScreenOfLevel); }

void QuestStageMenuHeading::SetData(const QuestStageMenuModel& menu) {
  // This must match the test in QuestEventLevel::SetQuestMapLevelView, or the label that leaves
  // room would appear without a level, or the level without room.
  const bool hasLevels = menu.IsEventQuest() && menu.IsExistsMultipleMapGroupLevel();
  // Exactly one of the two name labels is active, and that one gets the area's name.
  unitQuesttStageMenuNameText->GetObject().SetActive(!hasLevels);
  unitQuesttStageMenuTypeNameText->GetObject().SetActive(hasLevels);
  (hasLevels ? unitQuesttStageMenuTypeNameText : unitQuesttStageMenuNameText)
      ->SetText(menu.varekQuestAreaMstModel->name);
  questMapLevel->Initialize(menu);
  // Without a boosted character the line is hidden, so whatever text is set next does not show.
  questSectionValueText->GetObject().SetActive(menu.ExistsBoostCharacter());
  questSectionValueText->SetText(QuestOutBattleDefine::areaBoostCharacterText(menu.boostCharacterName));
  titleLoad.Start(this, QuestOutBattleAssetLoader::LoadAreaTitleSprite(menu.varekQuestAreaMstModel), titleImage);
}

}  // namespace Varek::View::QuestOutBattle
