/*
 * Shows which level a map is at and offers the other one. The buttons raise onLevelChosen and
 * change nothing themselves: the display follows when Show is called with the new level.
 * QuestEventLevel decides from the stage menu whether its switch shows at all.
 */
#include "game/view/quest_out_battle/QuestEventLevel.h"

#include "game/config/ViewDefine.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::QuestOutBattle {

void QuestLevelSwitch::OnCreate() {
  questNormalButton->onClick.Add([this] { onLevelChosen(QuestLevelType::Normal); });
  questHardButton->onClick.Add([this] { onLevelChosen(QuestLevelType::Hard); });
  // A switch that was inactive until now may have been told its level already.
  if (!hardTextColor) HideAll();
}

void QuestLevelSwitch::HideAll() {
  for (Component* part :
       std::initializer_list<Component*>{questMapNormalLevelValueImage.Get(), questMapHardLevelValueImage.Get(),
                                         questNormalButton.Get(), questHardButton.Get()})
    part->GetObject().SetActive(false);
}

void QuestLevelSwitch::Show(QuestLevelType level, bool canHardMode) {
  const bool isNormal = level == QuestLevelType::Normal, isHard = level == QuestLevelType::Hard;
  // Any other level is logged, and then both labels and both buttons end up hidden, since neither
  // flag is set.
  if (!isNormal && !isHard) Log::Error("No Type QuestMapLevel");
  questMapNormalLevelValueImage->GetObject().SetActive(isNormal);
  // Each button goes with the opposite label: at the normal level the hard button is offered, and
  // the other way round.
  questHardButton->GetObject().SetActive(isNormal);
  questMapHardLevelValueImage->GetObject().SetActive(isHard);
  questNormalButton->GetObject().SetActive(isHard);
  SetHardAvailable(canHardMode);
}

void QuestLevelSwitch::SetHardAvailable(bool isAvailable) {
  const Color tint = isAvailable ? ViewDefine::buttonEnableColor : ViewDefine::buttonDisableColor;
  const auto questHardButtonText = questHardButton->GetComponentInChildren<Text>(true);
  // The layout's colour is read once, before the first tint. Reading it on each call would
  // multiply tints: 0.5 applied twice would leave 0.25. A filled value also tells OnCreate that
  // Show has already run.
  if (!hardTextColor) hardTextColor = questHardButtonText->Color();
  questHardButtonText->SetColor(*hardTextColor * tint);
  questHardButton->SetInteractable(isAvailable);
  questHardButton->TargetGraphic()->SetColor(tint);
  if (const auto press = questHardButton->GetComponent<ButtonAnimationTrigger>()) press->SetEnabled(isAvailable);
}

void QuestEventLevel::SetQuestMapLevelView(const QuestStageMenuModel& menu) {
  // QuestStageMenuHeading::SetData makes the same test to choose its name label, so the two have
  // to change together.
  if (menu.IsEventQuest() && menu.IsExistsMultipleMapGroupLevel())
    levelSwitch->Show(menu.varekQuestMapMstModel.MapGroupLv(), menu.canHardMode);
  else
    levelSwitch->HideAll();
}

}  // namespace Varek::View::QuestOutBattle
