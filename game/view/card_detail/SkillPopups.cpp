/*
 * Fills two popups that list a card's skills and its arts. SetData checks the data it is given and
 * passes the card to the Fill of the popup in question, which copies names, descriptions and
 * figures into the rows. Skill rows also show a level, with a gauge for a card the player owns and
 * a mark for the highest level otherwise. Limit break skills take a path of their own, because
 * their levels come from the card directly and not from ProgressOf.
 */
#include "game/view/card_detail/SkillPopups.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;
using Card::SkillRowValues;

// The last part of each path equals the PopupName of its class, which for the card popup is not
// the class name.
PREFAB("Prefab/Varek/CommonPopup/CommonCardSkillPopUpParts", CommonCardSkillPopUp);
PREFAB("Prefab/Varek/CommonPopup/CommonArtSkillPopUpParts", CommonArtSkillPopUpParts);

void ExpSliderGauge::SetExpValue(int expPercentValue) {
  // From 100 on, the full bar replaces the normal one and the percentage disappears. A value of 45
  // fills the bar to 0.45 and reads "45%".
  const bool isFull = expPercentValue >= 100;
  ShowPart(skillGaugeNormalBar, !isFull);
  ShowPart(skillGaugeMaxBar, isFull);
  ShowPart(skillNextLevelExpPersentageValueText, !isFull);
  // The cast comes before the division, since whole numbers would give 0 for everything below 100.
  skillGaugeNormalBar->SetFillAmount(static_cast<float>(expPercentValue) / 100);
  skillNextLevelExpPersentageValueText->SetText(std::to_string(expPercentValue) + "%");
}

void CardSkillPopUpRow::Show(const SkillRowValues& skill, bool isOwned) {
  // The row is switched on here because CommonCardSkillPopUp::Fill calls this just for the skills
  // a card has. It does not switch the other rows off.
  GetObject().SetActive(true);
  SetWithoutLevels(skill);
  progressLine->levelText->SetText(
      fmt::format("{}{}/{}", LocalizationManager::LocalizeScript("Lv."), skill.level, skill.maxLevel));
  progressLine->gaugeSlider->SetExpValue(skill.expPercent);
  // The gauge and the highest-level mark exclude each other, so exactly one is asked for.
  ShowPart(progressLine->gaugeSlider, isOwned);
  ShowPart(progressLine->maxLevelTextObj, !isOwned);
}

void CardSkillPopUpRow::ShowLimitBreak(const CardModel& card, bool isOwned) {
  // A card that isn't owned is shown at its highest level, so with a maximum of 5 the text ends in
  // 5/5.
  const int level = isOwned ? card.LimitBreakSkillLevel() : card.LimitBreakSkillMaxLevel();
  Show({.name = card.LimitBreakSkillName(),
        .detail = card.LimitBreakSkillDescription(),
        .level = level,
        .maxLevel = card.LimitBreakSkillMaxLevel()},
       isOwned);
  // These lines have to follow Show, which sets the gauge by ownership and would undo the first of
  // them. A limit break skill has no gauge, and at level 0 another object takes the place of the
  // level text.
  ShowPart(progressLine->gaugeSlider, false);
  ShowPart(progressLine->levelText, level != 0);
  ShowPart(progressLine->level0ValueObj, level == 0);
}

bool SkillListPopup::SetData(const BaseInitialData& data) {
  // Data of another kind, or without a card, is refused before any row changes. Fill can therefore
  // rely on a card.
  const auto* given = data.As<InitialData>();
  if (!given || !given->cardModel) return false;
  Fill(*given->cardModel);
  return true;
}

void CommonCardSkillPopUp::Fill(const CardModel& card) {
  using enum CardModel::SkillSlot;
  // A card in storage is owned as well, so either id is enough.
  const bool isOwned = card.CardDataId() > 0 || card.CardStorageDataId() > 0;
  // The row values are passed by value because the level, maximum and percentage are filled in
  // here. The calls below give only what differs from skill to skill.
  const auto show = [&](CardSkillPopUpRow& row, CardModel::SkillSlot slot, SkillRowValues skill) {
    const auto progress = card.ProgressOf(slot);
    skill.level = progress.level;
    skill.maxLevel = progress.maxLevel;
    skill.expPercent = progress.expPercent;
    row.Show(skill, isOwned);
  };
  const Rows& rows = *scrollRect->rows;
  if (card.HasQuestSkill())
    show(*rows.questSkillParts, Quest,
         {.name = card.QuestSkillName(),
          .detail = card.QuestSkillDescription(),
          .sp = card.QuestSkillSp(),
          .attackRange = card.QuestSkillTypeLabel()});
  if (card.HasFrontSkill())
    show(*rows.gvgSkillParts, Front,
         {.name = card.FrontSkillName(),
          .detail = card.FrontSkillDescription(),
          .sp = card.FrontSkillSp(),
          .attackRange = card.FrontSkillTypeLabel()});
  if (card.HasAutoSkill())
    show(*rows.gvgSupportSkillParts, Auto, {.name = card.AutoSkillName(), .detail = card.AutoSkillDescription()});
  if (card.HasProtectorSkill())
    show(*rows.questSupportSkillParts, Protector,
         {.name = card.ProtectorSkillName(), .detail = card.ProtectorSkillDescription()});
  if (card.HasLimitBreakSkill()) rows.limitBreakSkillParts->ShowLimitBreak(card, isOwned);
}

static void ShowArt(Card::SkillRow& row, const SkillRowValues& art) {
  Log::Debug("{} {}", art.leadTime, art.duration);
  row.SetArt(art);
}

void CommonArtSkillPopUpParts::Fill(const CardModel& card) {
  const Rows& rows = *scrollRect->rows;
  // The art rows are switched both ways, so a row goes away when the card lacks that art.
  ShowPart(rows.questSkillParts, card.HasQuestArt());
  if (card.HasQuestArt())
    ShowArt(*rows.questSkillParts, {.name = card.QuestArtName(),
                                    .detail = card.QuestArtDescription(),
                                    .sp = card.QuestArtSp(),
                                    .leadTime = card.QuestArtLeadTime(),
                                    .duration = card.QuestArtDuration()});
  ShowPart(rows.gvgSkillParts, card.HasGvgArt());
  if (card.HasGvgArt()) {
    ShowArt(*rows.gvgSkillParts, {.name = card.GvGArtName(),
                                  .detail = card.GvGArtDescription(),
                                  .sp = card.GvGArtSp(),
                                  .leadTime = card.GvGArtLeadTime(),
                                  .duration = card.GvGArtDuration()});
    // The master record is read without a null check, so this must stay inside the HasGvgArt
    // branch. An eternalArtType of 0 gives the second label, and every other value gives the
    // first.
    rows.gvgSkillParts->gvgSkillTypeValueText->SetText(card.Slots().gvgArtMstModel->eternalArtType != 0
                                                           ? LocalizationManager::Localize(52187, "設置")
                                                           : LocalizationManager::Localize(51911, "通常"));
  }
  ShowPart(rows.limitbreakSkillParts, card.HasLimitBreakArt());
  // The name is written even when the row has just been hidden.
  rows.limitbreakSkillParts->limitbreakSkillNameValueText->SetText(card.GetLimitBreakArtSkillName(0));
  ShowPart(rows.limitbreakSkillParts->limitbreakSkillLevel0Text, card.LimitBreakCount() == 0);
}

}  // namespace Varek::View::CardDetail
