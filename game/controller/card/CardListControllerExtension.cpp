/*
 * Narrows lists of cards, materials and items for the card screens and shows a message when
 * nothing is left. The filters themselves come from CardFilter; here they are applied to whole
 * lists or to a single entry. The list methods return a new list and keep the order of the
 * entries. RefineCardList for cards also remembers its input, because IsRefined needs the full
 * list to find copies of a card.
 */
#include "game/controller/card/CardListControllerExtension.h"

#include "game/controller/card/CardFilter.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardViewList.h"
#include "game/view/card/material/MaterialViewList.h"

namespace Varek::ControllerExtension::Card {

namespace {

// Takes the list by value, so a caller that moves it in avoids a copy and one that passes a
// reference keeps its own list intact. std::invoke lets a member function serve as the condition.
// Entries are dereferenced and must not be null.
template <class Model>
std::vector<Ptr<Model>> Keep(std::vector<Ptr<Model>> list, const auto& isKept) {
  std::erase_if(list, [&](const auto& entry) { return !std::invoke(isKept, *entry); });
  return list;
}

template <class Value>
bool IsIn(const std::vector<Value>& values, Value value) {
  return std::ranges::find(values, value) != values.end();
}

// Some cards rise in rarity as they evolve, and some don't.
int RarityOfFirstForm(const CardModel& card) {
  if (card.EvolutionLevel() < 1) return card.Rarity();
  for (const auto& form : CardMstModelRepository::GetItrByUniqueID(card.CardUniqueId()))
    if (form->evolutionLevel == 0) return form->rarity;
  return card.OriginalRarity();
}

}  // namespace

CardModels CardListControllerExtension::RefineCardList(const CardModels& cardModelList, const Settings& settings) {
  // Kept for IsRefined, so that a single card is later judged against the same list.
  baseCardModelList = cardModelList;
  return Keep(cardModelList, OwnedCardFilter(settings, baseCardModelList));
}

// Call RefineCardList for cards first, or copies are looked for in an empty or older list. The
// filter is built anew on each call, including its index of copies when that switch is on, so
// RefineCardList is the cheaper way for many cards.
bool CardListControllerExtension::IsRefined(const Ptr<CardModel>& cardModel, const Settings& settings) const {
  return OwnedCardFilter(settings, baseCardModelList)(*cardModel);
}

MaterialModels CardListControllerExtension::RefineCardList(const MaterialModels& materialModelList,
                                                           const Settings& settings) {
  const CardFilter filter = MaterialCardFilter(settings);
  // Items have no attribute, weapon type or protector type to compare, so they vanish as soon as
  // one of these families is in use. With only a rarity switched on, they stay and are judged by
  // rarity.
  const bool showsItems = settings.isAttributeAllOff() && settings.isWeaponAllOff() && settings.isProtectorAllOff();
  const auto isKept = [&](const Ptr<MaterialModel>& material) {
    // Also ensures that the material has a card or an item, which the lines below rely on.
    if (!IsRefineByCardType(material, settings.refineCardType)) return false;
    if (material->CardModel()) return filter(*material->CardModel());
    return showsItems && Offers(settings.isRarityTypeDic, material->ItemModel()->Rarity());
  };
  MaterialModels kept;
  std::ranges::copy_if(materialModelList, std::back_inserter(kept), isKept);
  return kept;
}

// Sends a list of one through the list method, so that both give the same verdict.
bool CardListControllerExtension::IsRefined(const Ptr<MaterialModel>& materialModel, const Settings& settings) {
  return !RefineCardList(MaterialModels{materialModel}, settings).empty();
}

// Materials that are cards show only while no kind is chosen; items also show under MergeMaterial.
// An entry with neither is refused.
bool CardListControllerExtension::IsRefineByCardType(const Ptr<MaterialModel>& materialModel,
                                                     CardType cardRefineCardType) {
  if (materialModel->CardModel()) return cardRefineCardType == CardType::None;
  return materialModel->ItemModel() && IsIn({CardType::None, CardType::MergeMaterial}, cardRefineCardType);
}

bool CardListControllerExtension::IsRefined(const Ptr<ItemModel>& itemModel, CardType cardRefineCardType) {
  return IsOfKind(itemModel->CardType(), cardRefineCardType);
}

CardModels CardListControllerExtension::RefineCollectionCardList(const CardModels& cardModelList,
                                                                 const Settings& settings, CardType cardType) {
  return Keep(cardModelList, CollectionFilter(settings, cardType));
}

// Each call builds the filter and fetches the masters again, so a whole list is better given to
// RefineCollectionCardList.
bool CardListControllerExtension::IsCollectionRefined(const Ptr<CardModel>& cardModel, const Settings& settings,
                                                      CardType cardType) {
  return CollectionFilter(settings, cardType)(*cardModel);
}

// An empty white list keeps nothing, whereas an empty black list keeps everything.
CardModels CardListControllerExtension::RefineByWhiteCardTypeList(CardModels cardModelList,
                                                                  const std::vector<CardType>& whiteList) {
  return Keep(std::move(cardModelList), [&](const CardModel& card) { return IsIn(whiteList, card.CardType()); });
}

CardModels CardListControllerExtension::RefineByBlackCardTypeList(CardModels cardModelList,
                                                                  const std::vector<CardType>& blackList) {
  return Keep(std::move(cardModelList), [&](const CardModel& card) { return !IsIn(blackList, card.CardType()); });
}

CardModels CardListControllerExtension::RefineByWhiteCardDetailTypeList(CardModels cardModelList,
                                                                        const std::vector<CardDetailType>& whiteList) {
  return Keep(std::move(cardModelList), [&](const CardModel& card) { return IsIn(whiteList, card.CardDetailType()); });
}

CardModels CardListControllerExtension::RefineByBlackCardDetailTypeList(CardModels cardModelList,
                                                                        const std::vector<CardDetailType>& blackList) {
  return Keep(std::move(cardModelList), [&](const CardModel& card) { return !IsIn(blackList, card.CardDetailType()); });
}

CardListControllerExtension::Items CardListControllerExtension::RefineByWhiteCardDetailTypeList(
    Items itemModelList, const std::vector<CardDetailType>& whiteList) {
  return Keep(std::move(itemModelList), [&](const ItemModel& item) { return IsIn(whiteList, item.CardDetailType()); });
}

// A base must still have room to grow, so cards at their maximum are dropped, and so are the four
// kinds of material.
CardModels CardListControllerExtension::RefineMergeBaseCard(CardModels cardModelList) {
  using enum CardType;
  return RefineByBlackCardTypeList(Keep(std::move(cardModelList), std::not_fn(&CardModel::IsMaxStatus)),
                                   {MergeMaterial, SkillMaterial, LimitBreakMaterial, SellMaterial});
}

// The base can't be fed to itself, so it is taken out by its data id; other copies of the same
// card stay. Merge and skill materials remain, unlike in the list of bases.
CardModels CardListControllerExtension::RefineMergeMaterialCard(CardModels cardModelList, int baseCardDataId) {
  const auto isOther = [&](const CardModel& card) { return card.CardDataId() != baseCardDataId; };
  return RefineByBlackCardTypeList(Keep(std::move(cardModelList), isOther),
                                   {CardType::LimitBreakMaterial, CardType::SellMaterial});
}

// Keeps exactly this rarity and nothing above it: with 3, a card of rarity 4 is dropped.
CardModels CardListControllerExtension::RefineMinRaritCard(CardModels cardModelList, int recycleMinRarity) {
  return Keep(std::move(cardModelList), [&](const CardModel& card) { return card.Rarity() == recycleMinRarity; });
}

// Judges a card by its first form. One that started at rarity 3 and has evolved to 4 is kept for
// 3, though RefineMinRaritCard would drop it.
CardModels CardListControllerExtension::RefineMinOriginalRarityCard(CardModels cardModelList, int recycleMinRarity) {
  return Keep(std::move(cardModelList),
              [&](const CardModel& card) { return RarityOfFirstForm(card) == recycleMinRarity; });
}

void CardListControllerExtension::SetNoDataText(const CardModels& cardModelList, const Message& noDataMessage) {
  ShowNoDataText(cardModelList.empty(), noDataMessage);
}

void CardListControllerExtension::SetNoDataText(const MaterialModels& materialModelList, const Message& noDataMessage) {
  ShowNoDataText(materialModelList.empty(), noDataMessage);
}

// The message is decided by the refined list, so it must be given the very list that is shown. An
// empty list still goes to the view, which replaces the cards of the list before.
void CardListControllerExtension::SetCardList(const Ref<CardViewList>& cardViewList, const CardModels& cardModelList,
                                              CardView::Type cardViewType, CardNumberViewType cardNumberViewType,
                                              const Message& noDataMessage) {
  SetNoDataText(cardModelList, noDataMessage);
  cardViewList->SetData(cardModelList, cardViewType, cardNumberViewType);
}

void CardListControllerExtension::SetCardList(const Ref<MaterialViewList>& materialViewList,
                                              const MaterialModels& materialModelList, CardView::Type cardViewType,
                                              CardNumberViewType cardNumberViewType, const Message& noDataMessage) {
  SetNoDataText(materialModelList, noDataMessage);
  materialViewList->Initialize(materialModelList, cardViewType, cardNumberViewType);
}

std::string CardListControllerExtension::NothingPasses() {
  return LocalizationManager::LocalizeScript("表示できるものがありません。");
}

// A screen may have no text field, and then nothing happens. Without a message the field keeps the
// text it has. Hiding matters as much as showing, since the same field is used again when a
// changed filter finds cards.
void CardListControllerExtension::ShowNoDataText(bool isShown, const Message& noDataMessage) {
  if (!noDataText) return;
  noDataText->GetObject().SetActive(isShown);
  if (noDataMessage) noDataText->SetText(*noDataMessage);
}

}  // namespace Varek::ControllerExtension::Card
