/*
 * Fills three panels of the limit break page: the materials with their price, the card's stats and
 * its skills. The last two take an optional preview; with it they compare the present values with
 * the promised ones, without it they show the present alone. Nothing here changes the card.
 */
#include "game/view/limit_break/LimitBreakViews.h"

#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::LimitBreak {

using Card::ShowPart;
using Card::ValueText;
constexpr auto usualColor = ViewDefine::BaseDarkBrownColor;

void LimitBreakMaterial::Initialize(int costGold, const MaterialModels& materialModelList,
                                    const CardModel& baseCardModel) {
  // With a maximum of 4 and 1 limit already broken, 3 places stay open. The floor of 0 matters
  // because a negative difference would turn into a huge size_t.
  const size_t open = std::max(CardModel::MaxLimitBreakCount - baseCardModel.LimitBreakCount(), 0);
  int medals = 0;
  for (size_t i = 0; const auto& place : materialPartsViewList) {
    // With 3 places open and 2 materials the third gets null and shows as empty; materials beyond
    // the open places are ignored.
    const auto material = i < std::min(open, materialModelList.size()) ? materialModelList[i] : Ptr<MaterialModel>();
    // Raises i for the next turn, so the lines below must not use it for this place.
    ShowPart(place, i++ < open);
    place->InitializeSetData(material);
    // A material without a card is an item. An empty place takes the other branch, where the card
    // view is given null.
    if (material && !material->CardModel()) {
      place->ShowItem();
      place->materialItemView->InitializeLimitBreakTopMaterial(material);
    } else {
      place->ShowCard();
      place->cardView->InitializeLimitBreakTopMaterial(material ? material->CardModel() : nullptr);
      // Only cards add medals; items don't count.
      if (material) medals += material->CardModel()->MedalCount();
    }
  }
  costMoneyValue->SetMoneyValueView(costGold);
  medalValue->SetMedalValueView(medals);
}

void LimitBreakMaterial::MaterialEffectAnimation() {
  for (const auto& place : materialPartsViewList) {
    // A place that holds neither a card nor an item is passed over.
    if (place->HasCardModel())
      place->cardView->StartMaterialAnimation();
    else if (place->HasItemModel())
      place->materialItemView->StartMaterialAnimation();
  }
}

void LimitBreakCardStatus::Initialize(const CardModel& cardModel, const Preview& cardPreLimitBreakLogDataModel) {
  const Stats now{cardModel.MaxAttack(), cardModel.MaxDefence(), cardModel.MaxMagicAttack(),
                  cardModel.MaxMagicDefence()};
  ShowCard(cardModel);
  levelValue->SetLevelValueView(cardModel.Level(), false);
  // The two maximum levels exclude each other: the plain one without a preview, the other with it.
  ShowPart(levelMaxValue, !cardPreLimitBreakLogDataModel);
  ShowPart(afterLevelMaxValue, cardPreLimitBreakLogDataModel.has_value());
  if (!cardPreLimitBreakLogDataModel) return ShowStats(now);
  const auto& after = *cardPreLimitBreakLogDataModel;
  afterLevelMaxValue->SetAfterLevelMaxValueView(after.afterMaxLevel);
  ShowAfterStats({after.afterMaxAttack, after.afterMaxDefence, after.afterMaxMagicAttack, after.afterMaxMagicDefence},
                 now);
}

static int MaxLevelAfter(const CardPreLimitBreakLogDataModel& after, CardModel::SkillSlot slot) {
  using enum CardModel::SkillSlot;
  switch (slot) {
    case Front: return after.afterFrontSkillMaxLevel;
    case Auto: return after.afterAutoSkillMaxLevel;
    case Quest: return after.afterQuestSkillMaxLevel;
    // The protector's maximum is stored under the name of the back skill.
    case Protector: return after.afterBackSkillMaxLevel;
  }
  // Reached only by a value outside the four slots named above.
  return 0;
}

void LimitBreakSkillStatus::Initialize(const CardModel& cardModel, const Preview& cardPreLimitBreakLogDataModel) {
  constexpr TextKey levelWord{50576}, notOpen{19556};
  const Preview& after = cardPreLimitBreakLogDataModel;
  ShowCard(cardModel, [&](CardMerge::SkillLevelRow& row, CardModel::SkillSlot slot) {
    // Without a preview the row gets no later maximum, which is not the same as a maximum of 0.
    row.ShowLimitBreak(cardModel.ProgressOf(slot), after ? std::optional(MaxLevelAfter(*after, slot)) : std::nullopt);
  });
  ShowPart(limitBreakSkillParts, cardModel.HasLimitBreakSkill());
  // Without a preview, level 0 gives the notOpen word alone, and level 2 of 5 gives the level word
  // with "2/5". A preview replaces either text with the new count set against the present level,
  // so the maximum follows even when the level is still 0.
  const int level = cardModel.LimitBreakSkillLevel();
  std::string text = level == 0 ? notOpen() : fmt::format("{}{}", levelWord(), level);
  if (after)
    text = levelWord() + ValueText::Compared(std::to_string(after->afterLimitBreakCount), after->afterLimitBreakCount,
                                             level, usualColor);
  if (level > 0 || after) text += fmt::format("/{}", cardModel.LimitBreakSkillMaxLevel());
  limitBreakSkillParts->levelText->SetText(text);
}

}  // namespace Varek::View::LimitBreak
