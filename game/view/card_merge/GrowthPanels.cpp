/*
 * Fills the panels that tell a growing card's level, stats and skills, either as they are or as a
 * preview promises them. In the page panels a present value and its promised counterpart take
 * turns: showing one hides the other, so a panel can go back and forth between Initialize and
 * PreMerge. CardMergeStatusParts, used in a popup, keeps both in view instead. SkillStatusPanel
 * decides which skill rows a card gets and leaves their content to a callback, through which its
 * subclasses choose between present and promised progress.
 */
#include "game/view/card_merge/GrowthPanels.h"

#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;
// Shared by the promised levels of card, skill and popup, so that they look alike.
constexpr auto usualColor = ViewDefine::BaseDarkBrownColor;

CardStatusPanel::Stats CardStatusPanel::StatsOf(const CardModel& card) {
  return {card.Attack(), card.Defence(), card.MagicAttack(), card.MagicDefence()};
}

void CardStatusPanel::ShowCard(const CardModel& card) {
  rarityIcon->SetSprite(LocalImageAssetProvider::GetRarityImage(card.Rarity()));
  cardName->SetCardNameValueView(card.Name());
  levelMaxValue->SetLevelMaxValueView(card.MaxLevel());
  // Set on both stat views and in both directions: whichever is shown next is right, and a panel
  // that held a protector gets its attacks back for a weapon.
  const bool hasAttacks = card.CardType() != CardType::Protector;
  statusValue->ShowAttacks(hasAttacks);
  afterStatusValue->ShowAttacks(hasAttacks);
}

void CardStatusPanel::ShowStats(const Stats& now) {
  statusValue->SetStatusValueView(now.attack, now.defence, now.magicAttack, now.magicDefence, false, false);
  ShowPart(statusValue, true);
  ShowPart(afterStatusValue, false);
}

// Takes the present stats as well, because the view needs both sides to mark what differs.
void CardStatusPanel::ShowAfterStats(const Stats& after, const Stats& now) {
  afterStatusValue->SetAfterStatusValueView(after.attack, after.defence, after.magicAttack, after.magicDefence,
                                            now.attack, now.defence, now.magicAttack, now.magicDefence);
  ShowPart(statusValue, false);
  ShowPart(afterStatusValue, true);
}

void CardMergeStatus::Initialize(const CardModel& cardModel) {
  ShowCard(cardModel);
  levelValue->SetLevelValueView(cardModel.Level(), false);
  ShowPart(levelValue, true);
  ShowPart(afterLevelValue, false);
  nextLevelExpValue->SetNextLevelExpValueView(cardModel.LevelupExp());
  experienceGauge->SetQuestSkillExpPercentGaugeBar(cardModel.CardExpPercent(), cardModel.IsMaxLevel(), true);
  ShowStats(StatsOf(cardModel));
}

// Previews the merge on the same panel that Initialize fills, swapping the level and the stats for
// their promised versions.
void CardMergeStatus::PreMerge(const CardPreMergeDataModel& preMergeDataModel, const CardModel& cardModel) {
  const auto& after = preMergeDataModel;
  ShowCard(cardModel);
  afterLevelValue->SetAfterLevelValueView(after.level, cardModel.Level(), usualColor);
  ShowPart(levelValue, false);
  ShowPart(afterLevelValue, true);
  nextLevelExpValue->SetNextLevelExpValueView(after.afterLevelupExp);
  // The limit comes from the card as it is now. With a highest level of 50, a promised level of 50
  // marks the gauge as full, while 49 leaves it to afterExpPercent.
  experienceGauge->SetQuestSkillExpPercentGaugeBar(after.afterExpPercent, after.level == cardModel.MaxLevel(), true);
  ShowAfterStats({after.afterAttack, after.afterDefence, after.afterMagicAttack, after.afterMagicDefence},
                 StatsOf(cardModel));
}

void SkillLevelRow::Show(const CardModel::SkillProgress& now) {
  levelValue->SetQuestSkillLevelValueView(now.level);
  ShowRest(now, now.maxLevel, false);
}

void SkillLevelRow::ShowAfter(const CardModel::SkillProgress& after, const CardModel::SkillProgress& now) {
  afterLevelValue->SetAfterQuestSkillLevelValueView(after.level, now.level, usualColor);
  // Passes the present maxLevel, so the promised progress matters only for its level and
  // percentage.
  ShowRest(after, now.maxLevel, true);
}

// The part that both versions share. It shows one of the two level values and hides the other, so
// the caller must have filled the one that isAfter selects.
void SkillLevelRow::ShowRest(const CardModel::SkillProgress& skill, int maxLevel, bool isAfter) {
  ShowPart(levelValue, !isAfter);
  ShowPart(afterLevelValue, isAfter);
  maxLevelValue->SetQuestSkillMaxLevelValueView(maxLevel);
  expGauge->SetQuestSkillExpPercentGaugeBar(skill.expPercent, skill.level == maxLevel, true);
}

// The level stays the present one; only the limit changes. With a limit of 10 and an afterMaxLevel
// of 12, the 12 takes the place of the 10; without a value the 10 stays.
void SkillLevelRow::ShowLimitBreak(const CardModel::SkillProgress& now, std::optional<int> afterMaxLevel) {
  Show(now);
  ShowPart(expGauge, false);
  ShowPart(maxLevelValue, !afterMaxLevel);
  ShowPart(afterMaxLevelValue, afterMaxLevel.has_value());
  if (afterMaxLevel) afterMaxLevelValue->SetAfterQuestSkillMaxLevelValueView(*afterMaxLevel);
}

void SkillLevelRow::ShowEvolution(const CardModel::SkillProgress& skill, bool isEvolution) {
  Show(skill);
  ShowPart(expGauge, false);
  // Shown for either outcome; isEvolution decides what it says.
  ShowPart(resultValue, true);
  resultValue->SetQuestSkillResultValueView(isEvolution);
}

std::string SkillStatusPanel::HeadingOf(CardType cardType) {
  constexpr TextKey skill{19340}, summonSkill{20611}, aidSkill{20815};
  if (cardType == CardType::Art) return summonSkill();
  // Types other than Art and Protector share the general word.
  return cardType == CardType::Protector ? aidSkill() : skill();
}

// Calls fill before it returns, so a callback may capture the caller's locals by reference. It is
// called just for rows that are shown, so it never asks for the progress of a skill the card
// lacks.
void SkillStatusPanel::ShowCard(const CardModel& card,
                                const std::function<void(SkillLevelRow&, CardModel::SkillSlot)>& fill) {
  using enum CardModel::SkillSlot;
  // Ties each slot to its test and its row. The names differ: Front fills gvgSkillParts, Auto
  // fills gvgSupportSkillParts and Protector fills questSupportSkillParts.
  const struct {
    CardModel::SkillSlot slot;
    bool isKnown;
    Ref<SkillLevelRow> row;
  } skills[] = {{Quest, card.HasQuestSkill(), questSkillParts},
                {Front, card.HasFrontSkill(), gvgSkillParts},
                {Auto, card.HasAutoSkill(), gvgSupportSkillParts},
                {Protector, card.HasProtectorSkill(), questSupportSkillParts}};
  const bool isArt = card.CardType() == CardType::Art;
  for (const auto& [slot, isKnown, row] : skills) {
    // An art hides all four rows, whatever skills it reports, and shows its names instead.
    ShowPart(row, isKnown && !isArt);
    if (isKnown && !isArt) fill(*row, slot);
  }
  skillHeadingText->SetText(HeadingOf(card.CardType()));
  ShowPart(artSkillParts, isArt);
  if (isArt) artSkillParts->Show(card);
}

void SkillStatusPanel::ArtNames::Show(const CardModel& card) {
  if (card.HasQuestArt()) artQuestSkillNameValue->SetArtQuestSkillNameValueView(card.QuestArtName());
  if (card.HasGvgArt()) artGvgSkillNameValue->SetArtGvgSkillNameValueView(card.GvGArtName());
  ShowPart(artLimitBreakSkillNameValue, card.HasLimitBreakArt());
  artLimitBreakSkillNameValue->SetArtLimitBreakSkillNameValueView(card.GetLimitBreakArtSkillName(0),
                                                                  card.LimitBreakCount());
}

// Both marks appear even when neither art evolves; the flags set what they say.
void SkillStatusPanel::ArtNames::Mark(bool isQuestArtEvolution, bool isGvgArtEvolution) {
  ShowPart(artQuestSkillResultValue, true);
  ShowPart(artGvgSkillResultValue, true);
  artQuestSkillResultValue->SetArtQuestSkillResultValueView(isQuestArtEvolution);
  artGvgSkillResultValue->SetArtGvgSkillResultValueView(isGvgArtEvolution);
}

void CardMergeSkillStatus::Initialize(const CardModel& cardModel) {
  ShowCard(cardModel, [&](SkillLevelRow& row, CardModel::SkillSlot slot) { row.Show(cardModel.ProgressOf(slot)); });
}

void CardMergeSkillStatus::PreMerge(const CardPreMergeDataModel& cardPreMergeDataModel, const CardModel& cardModel) {
  ShowCard(cardModel, [&](SkillLevelRow& row, CardModel::SkillSlot slot) {
    // The promised progress comes first, the present second; swapped, the row would show the old
    // level as the new one.
    row.ShowAfter(cardPreMergeDataModel.ProgressOf(slot), cardModel.ProgressOf(slot));
  });
}

void CardMergeStatusParts::SetCardMergeStatusView(const Values& now) {
  levelValue->SetLevelValueView(now.level, false);
  levelMaxValue->SetLevelMaxValueView(now.maxLevel);
  statusValue->SetStatusValueView(now.attack, now.defence, now.magicAttack, now.magicDefence, false, false);
  // Hides what an earlier preview may have left showing.
  for (const auto& part : std::initializer_list<Ref<Component>>{afterLevelValue, afterLevelMaxValue, afterStatusValue})
    ShowPart(part, false);
}

void CardMergeStatusParts::SetAfterCardMergeStatusView(const Values& now, const Values& after) {
  // Must come first: it fills the present side but also hides the promised parts, which the loop
  // below brings back. In the other order the preview would stay hidden.
  SetCardMergeStatusView(now);
  for (const auto& part : std::initializer_list<Ref<Component>>{afterLevelValue, afterLevelMaxValue, afterStatusValue})
    ShowPart(part, true);
  afterLevelValue->SetAfterLevelValueView(after.level, now.level, usualColor);
  afterLevelMaxValue->SetAfterLevelMaxValueView(after.maxLevel);
  afterStatusValue->SetAfterStatusValueView(after.attack, after.defence, after.magicAttack, after.magicDefence,
                                            now.attack, now.defence, now.magicAttack, now.magicDefence);
}

// Covers both stat views, so it serves the popup with or without a preview.
void CardMergeStatusParts::CardMergeStatusProtecterView() {
  statusValue->ShowAttacks(false);
  afterStatusValue->ShowAttacks(false);
}

}  // namespace Varek::View::CardMerge
