/*
 * Fills the upper part of a character board: name, portrait, remaining nodes and eight bonuses.
 * OnCreate first sorts the bonus parts onto two pages and hangs the pages into the scroll
 * selector. Initialize then sets up the selector, calls UpdateView and loads the portrait, and
 * UpdateView can be called again whenever the controller's numbers change. Each bonus part delays
 * its own new value while a rise is shown, and the two SP bonuses share one place under an
 * animator.
 */
#include "game/view/character_board/CharacterBoardDetailParts.h"

#include "engine/ui/CanvasGroup.h"
#include "game/asset_bundle/character_board/CharacterBoardAssetLoader.h"

namespace Varek::View::CharacterBoard {

using Status = CharacterBoardStatusParts;

void CharacterBoardStatusParts::UpdateStatus(const std::string& value, const std::string& addValue) {
  // An older update may still be waiting, and its outdated text would otherwise land on top of the
  // new one.
  StopAllTasks();
  StartTask(UpdateDelayStatus(value, addValue));
}

// With an empty addValue the text changes without a wait. Otherwise the rise shows for 0.5 seconds
// first. Both strings are copies, because the caller's may be gone by then.
Routine CharacterBoardStatusParts::UpdateDelayStatus(std::string updateText, std::string addValue) {
  if (!addValue.empty()) {
    animator->SetTrigger("Start");
    addValueText->SetText(addValue);
    co_await Seconds(updateDelayTime);
  }
  UpdateValueText(updateText);
}

void CharacterBoardStatusParts::SetAlpha(float alpha) {
  if (const auto group = GetComponent<CanvasGroup>()) group->SetAlpha(alpha);
}

void CharacterBoardCharacterDetailParts::OnCreate() {
  const Ref<Status> firstPage[] = {totalPowerParts, maxHpParts, attackParts, defenceParts};
  for (const auto& parts : firstPage) parts->GetObject().SetParent(statusPages[0].Get(), false);
  for (const Ref<Status>& parts : {Ref<Status>(magicAttackParts), Ref<Status>(magicDefenceParts)})
    parts->GetObject().SetParent(statusPages[1].Get(), false);
  // The two SP parts hang under the animator's object, not on the page itself, so they move as one
  // entry of the second page.
  for (const Ref<Status>& parts : {Ref<Status>(questSpValueParts), Ref<Status>(gvgSpValueParts)})
    parts->GetObject().SetParent(&spValuePartsAnimator->GetObject(), false);
  spValuePartsAnimator->GetObject().SetParent(statusPages[1].Get(), false);
  for (const auto& page : statusPages) page->SetParent(scrollSnapSelector->Content().Get(), false);
}

// Copes with an empty board: the name comes from OrBlank, and the portrait stays switched off.
void CharacterBoardCharacterDetailParts::Initialize(const ICharacterBoard& controller,
                                                    const Model::CharacterBoard::CharacterBoardMstModel& board) {
  scrollSnapSelector->InitScrollSnapSelector(statusListHorizontalPages, statusListVerticalPages, 0, 0, true);
  characterNameValueText->SetText(board.OrBlank().name);
  UpdateView(controller);
  // Clears the old portrait before loading, so that the picture of another board is not seen
  // meanwhile. It is switched on again only if a sprite arrives.
  characterImage->SetSprite(nullptr);
  characterImage->SetEnabled(false);
  if (!board) return;
  portrait.Start(this, CharacterBoardAssetLoader::LoadCharacterBoardTopIconSprite(board),
                 [this](const SpritePtr& sprite) {
                   characterImage->SetSprite(sprite);
                   characterImage->SetEnabled(sprite != nullptr);
                 });
}

void CharacterBoardCharacterDetailParts::UpdateView(const ICharacterBoard& controller) {
  using enum CharacterBoardBonusType;
  const int remaining = controller.GetRemainingNodeNum();
  nodeCountValueText->SetText(std::to_string(remaining));
  // Red begins at the limit itself, not below it.
  nodeCountValueText->SetColor(remaining > CharacterBoardDefine::RedColorRemainingNodeNum ? nodeCountColor
                                                                                          : nodeCountRedColor);
  // The order here is free; the places were fixed in OnCreate. A text from GetBonusUpText that is
  // not empty makes its part play the rise.
  for (const auto& [parts, type] : {std::pair<Ref<Status>, CharacterBoardBonusType>{totalPowerParts, TotalPower},
                                    {maxHpParts, Hp},
                                    {attackParts, Attack},
                                    {defenceParts, Defence},
                                    {magicAttackParts, MagicAttack},
                                    {magicDefenceParts, MagicDefence},
                                    {questSpValueParts, QuestSpReductionLevel},
                                    {gvgSpValueParts, GvgSpReductionLevel}})
    parts->UpdateStatus(controller.GetBonusText(type), controller.GetBonusUpText(type));

  const bool hasQuestRisen = !controller.GetBonusUpText(QuestSpReductionLevel).empty();
  const bool hasGvgRisen = !controller.GetBonusUpText(GvgSpReductionLevel).empty();
  // Without a rise in either SP bonus the animator is left to run undisturbed.
  if (hasQuestRisen || hasGvgRisen) StartTask(ShowRisenSpValues(hasQuestRisen, hasGvgRisen));
}

// The two stand in one place by turns; the one that has changed must be seen now.
Routine CharacterBoardCharacterDetailParts::ShowRisenSpValues(bool isQuest, bool isGvg) {
  // The animator has to stand still first, or it could overwrite the alphas set below. If both
  // bonuses have risen, both are shown.
  spValuePartsAnimator->SetEnabled(false);
  questSpValueParts->SetAlpha(isQuest ? 1 : 0);
  gvgSpValueParts->SetAlpha(isGvg ? 1 : 0);
  // The 3 seconds outlast the 0.5 that the part waits before its new value, so the change is seen
  // before the turns go on.
  co_await Seconds(spValuePartsAnimatorRestartWaitTime);
  spValuePartsAnimator->SetEnabled(true);
}

}  // namespace Varek::View::CharacterBoard
