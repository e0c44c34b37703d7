// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GrowthPieces.h"

#include "game/view/common/Copies.h"

namespace Varek::View::CardMerge {

// Fills layout pieces about cards: a card's name and highest stats, a growing list of tiles,
// materials made from cards, and the confirmation of a growth. The confirmation works by switching
// groups of objects on and off, first by the skills of the card, then by what the kind of growth
// needs. Each switch touches its own groups alone, so the others keep the state of the call
// before.
static void ShowAll(const std::vector<Ref<SceneObject>>& objects, bool isShown) {
  for (const auto& object : objects) object->SetActive(isShown);
}

void CardMainDetailView::SetUI(const CardModel& cardModel) {
  const auto& master = cardModel.Master();
  cardNameText->SetText(master->name);
  cardAttackValueText->SetText(Card::ValueText::Grouped(master->maxAttack));
  cardDefenceValueText->SetText(Card::ValueText::Grouped(master->maxDefence));
  cardMagicAttackValueText->SetText(Card::ValueText::Grouped(master->maxMagicAttack));
  cardMagicDefenceValueText->SetText(Card::ValueText::Grouped(master->maxMagicDefence));
  GetObject().SetActive(true);
}

// Tiles are added and none removed, so a second call with the same cards shows them twice.
void CardList::SetCardList(const CardModels& cardModelList) {
  for (const auto& card : cardModelList) {
    const auto tile = AddCopy(Ref<CardView>(cardPartsPrefab), &GetObject());
    tile->Init(card, CardView::View::LevelCost);
    possessionCardList.push_back(tile);
  }
}

MaterialModels SkillCustomizeMateriall::MaterialsOf(const CardModels& cardModelList) {
  MaterialModels materials;
  // One material per card in the same order, with nothing for its second part, since there is only
  // a card to give.
  for (const auto& card : cardModelList) materials.push_back(MakePtr<MaterialModel>(card, nullptr));
  return materials;
}

// Type 0 shows the quest skill, the guild battle skill and the support skill with both lines; type
// 1 drops the support skill and the second line; type 2 leaves the quest support skill alone.
void CardMergeConfirmParts::SetCardTypeSkillView(int cardType) {
  ShowAll({questSkillParts, gvgSkillParts, punctuationLine001}, cardType != protectorSkill);
  questSupportSkillParts->SetActive(cardType == protectorSkill);
  ShowAll({gvgSupportSkillParts, punctuationLine002}, cardType == threeSkills);
}

void CardMergeConfirmParts::SetEvolutionWeponTypeView(int cardType) {
  ShowAll(timeParts, cardType == art);
  ShowAll(attackRangeParts, cardType != art);
}

void CardMergeConfirmParts::SetAfterCardMergePopupView(bool isAfter) { ShowAll(afterCardMergeParts, isAfter); }
void CardMergeConfirmParts::SetAfterLimitBreakPopupView(bool isAfter) { ShowAll(afterLimitBreakParts, isAfter); }

void CardMergeConfirmParts::SetMerge(int cardType, bool isAfter) {
  SetCardTypeSkillView(cardType);
  SetAfterCardMergePopupView(isAfter);
}
void CardMergeConfirmParts::SetLimitBreak(int cardType, bool isAfter) {
  SetCardTypeSkillView(cardType);
  SetAfterLimitBreakPopupView(isAfter);
}
// Skills and kind come apart because an art is laid out with the skills of twoSkills, yet shows
// times where the others show the attack range.
void CardMergeConfirmParts::SetEvolution(int skills, int cardType) {
  SetCardTypeSkillView(skills);
  SetEvolutionWeponTypeView(cardType);
}

}  // namespace Varek::View::CardMerge
