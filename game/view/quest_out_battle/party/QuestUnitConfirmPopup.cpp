/*
 * Fills the popup that asks about a character's quest, with name, picture, story and progress.
 * SetData checks the argument's type and leaves the work to Initialize, which ends early for the
 * Selection group, where the progress is hidden and the remaining parts are moved.
 */
#include "game/view/quest_out_battle/party/QuestUnitConfirmPopup.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/quest_out_battle/area/QuestAreaCharacter.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;

PREFAB("Prefab/Varek/CommonPopup/UnitQuestConfirmPopupParts", QuestUnitConfirmPopup);

void QuestUnitStoryValue::SetQuestUnitStoryValueView(const std::string& serverText) {
  unitQuestStoryValueText->SetText(LocalizationManager::LocalizeServer(serverText));
}

void QuestPercentView::Show(int percent) {
  // A negative value is logged and leaves the view as it was. The complete mark needs exactly 100,
  // so 99 shows "99%" without it.
  if (percent < 0) return Log::Error(Card::noSuchValue);
  ShowPart(completeImage, percent == 100);
  percentValueText->SetText(std::to_string(percent) + "%");
}

bool QuestUnitConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* character = data.As<InitData>();
  if (character) Initialize(*character);
  // True if the argument had the expected type, which is all that this result tells.
  return character;
}

void QuestUnitConfirmPopup::Initialize(const InitData& data) {
  // All three are used further down, so if one is missing nothing in the popup is changed.
  if (!data.characterModel || !data.characterSprite || !data.questAreaCharacterPercentModel) return;
  // The second name goes in front: "B" as second and "A" as main character give "B＆A".
  const std::string second = data.secondCharacterName.empty() ? "" : data.secondCharacterName + "＆";
  questCharacterNameValue->SetText(second + data.characterModel->CharacterUniqueEnglishName());
  questCharacterImage->SetSprite(data.characterSprite);
  // The sprite set above is seen until the loaded icon takes its place in the same image.
  pictureLoad.Start(this, QuestAreaCharacter::LoadCharacterIconSprite(data.icon), questCharacterImage);
  questUnitStoryValue->SetQuestUnitStoryValueView(data.areaWindowText);
  if (data.questMapGroupType == QuestMapGroupType::Selection) return HideProgress();
  SetStagePercentValueView(data.questAreaCharacterPercentModel->AreaPercent());
  SetMissionPercentValueView(data.questAreaCharacterPercentModel->missionPercent);
}

void QuestUnitConfirmPopup::HideProgress() {
  ShowPart(missionClearObj, false);
  ShowPart(stageClearObj, false);
  ShowPart(punctuationLine, false);
  questCharacterNameValue->GetObject().GetTransform().SetAnchoredPosition(adjustHeadingSelectionPos);
  questCharacterImage->GetObject().GetTransform().SetAnchoredPosition(adjustCharacterImageSelectionPos);
  questUnitStoryValue->GetObject().GetTransform().SetAnchoredPosition(adjustQuestStorySelectionPos);
}

}  // namespace Varek::View::QuestOutBattle
