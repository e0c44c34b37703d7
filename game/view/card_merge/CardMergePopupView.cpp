/*
 * Fills the popup that shows a card before a merge or with its result previewed. SetData picks the
 * way: without a preview InitializeBefore shows the card's present values, with one
 * InitializeAfter sets present and promised values side by side. Both then branch on the card's
 * type, because weapons, protectors and arts have different skill rows and a protector shows no
 * attacks.
 */
#include "game/view/card_merge/CardMergePopupView.h"

#include "engine/core/Log.h"
#include "game/view/card/skill/SkillsOfCard.h"

namespace Varek::View::CardMerge {

using namespace Card;
using enum CardModel::SkillSlot;

PREFAB("Prefab/Varek/CommonPopup/CardMergePopup", CardMergePopupView);

void GrowthPopup::ShowCard(const Ptr<CardModel>& card, bool isAfter) {
  Log::Debug("{}", isAfter ? "合成後" : "合成前");
  cardParts->InitializeCardDetailPopup(card, false);
  cardName->SetCardNameValueView(card->Name());
}

static CardMergeStatusParts::Values ValuesOf(const CardModel& card) {
  return {card.Level(), card.MaxLevel(), card.Attack(), card.Defence(), card.MagicAttack(), card.MagicDefence()};
}

// Works on its own copy, so the caller's present values stay intact for the comparison. The
// highest level is kept from the card: with a maxLevel of 10, a promised level of 10 sets isMax
// and 9 clears it.
static SkillRowValues After(SkillRowValues skill, const CardModel::SkillProgress& progress) {
  skill.level = progress.level;
  skill.expPercent = progress.expPercent;
  skill.isMax = progress.level == skill.maxLevel;
  return skill;
}

bool CardMergePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Data of another type and a missing card are both refused before anything is shown; the
  // initializers dereference the card without a check.
  if (!given || !given->baseCardModel) return false;
  if (given->cardPreMergeDataModel)
    InitializeAfter(given->baseCardModel, *given->cardPreMergeDataModel);
  else
    InitializeBefore(given->baseCardModel);
  return true;
}

void CardMergePopupView::InitializeBefore(const Ptr<CardModel>& baseCardModel) {
  const CardModel& card = *baseCardModel;
  ShowCard(baseCardModel, false);
  cardMergeStatusParts->SetCardMergeStatusView(ValuesOf(card));
  switch (card.CardType()) {
    case CardType::Weapon: return scrollRect->rows->SetWeaponSkillDetailView(WeaponSkillsOf(card));
    case CardType::Protector:
      Log::Debug("防具");
      cardMergeStatusParts->CardMergeStatusProtecterView();
      return scrollRect->rows->SetProtectorSkillDetailView(ProtectorSkillOf(card));
    case CardType::Art:
      Log::Debug("ナイトメア");
      scrollRect->rows->SetArtSkillDetailView();
      break;
    // An unknown type still shows the card and its stats, but its skill rows are not filled.
    default: Log::Warning("不明のCardType : {}", NameOf(card.CardType()));
  }
}

void CardMergePopupView::InitializeAfter(const Ptr<CardModel>& baseCardModel,
                                         const CardPreMergeDataModel& cardPreMergeDataModel) {
  const CardModel& card = *baseCardModel;
  const auto& after = cardPreMergeDataModel;
  ShowCard(baseCardModel, true);
  // The highest level is the card's own on both sides, as a merge preview raises the level within
  // it.
  cardMergeStatusParts->SetAfterCardMergeStatusView(
      ValuesOf(card), {after.level, card.MaxLevel(), after.afterAttack, after.afterDefence, after.afterMagicAttack,
                       after.afterMagicDefence});
  if (card.CardType() == CardType::Protector) {
    const auto skill = ProtectorSkillOf(card);
    cardMergeStatusParts->CardMergeStatusProtecterView();
    scrollRect->rows->SetAfterProtectorSkillDetailView(skill, After(skill, after.ProgressOf(Protector)));
  } else if (card.CardType() == CardType::Weapon) {
    const auto now = WeaponSkillsOf(card);
    // Front progress belongs to the gvg skill and Auto progress to gvgSupport. The limitBreak
    // entry is passed on unchanged, so it reads the same before and after.
    scrollRect->rows->SetAfterWeaponSkillDetailView(
        now, {After(now.quest, after.ProgressOf(Quest)), After(now.gvg, after.ProgressOf(Front)),
              After(now.gvgSupport, after.ProgressOf(Auto)), now.limitBreak});
  } else {
    scrollRect->rows->SetArtSkillDetailView();
  }
}

}  // namespace Varek::View::CardMerge
