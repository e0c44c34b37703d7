#include "game/view/deck/DeckSetConfirmPopUpParts.h"

#include <algorithm>

#include "engine/core/SceneManager.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Deck {

using Card::ShowPart;

PREFAB("Prefab/Varek/CommonPopup/DeckSetConfirmPopUpParts", DeckSetConfirmPopUpParts);

static constexpr auto showError = CommonUITools::ShowErrorPopup;

static SpritePtr EmptyIconOf(CardDetailType kind) {
  return LocalImageAssetProvider::GetCardDetailTypeImage(static_cast<int>(kind));
}

void DeckConfirmCards::Add(const Ptr<CardModel>& card, const SpritePtr& emptyIcon) {
  const auto tile = AddCopy(cardPartsTemplate);
  if (card) return tile->InitializeDeckSetconfirmPopUpParts(card, false);
  tile->SetCardImage({}, emptyIcon);
  tile->SetInteractable(false);
}

void DeckConfirmSupportJobs::Add(const Ptr<CharacterModel>& job) {
  AddCopy(supportJobPartsTemplate)->Initialize(job, {.isDeckSetConfirm = true});
}

bool DeckSetConfirmPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given || !given->deckModel) return false;
  SetUI(given->deckModel);
  return true;
}

void DeckSetConfirmPopUpParts::SetUI(const Ptr<DeckModel>& deck) {
  const auto show = [](Text& text, int value) { text.SetText(ToStringExtand::ToStringWithComma(value)); };
  const auto& totals = deck->Record();
  jobParts->Initialize(deck->CharacterModel(), true);
  deckSetNameValueText->SetText(deck->DeckName());
  if (deck->HasCharacter()) characterNameValueText->SetText(deck->CharacterModel()->Name());
  ShowPart(deckGvgUsedIcon, deck->IsGvg());
  power->Show(totals);
  show(*characterMaxHpValueText, totals.maxHp);
  show(*characterAttackPowerValueText, totals.attackTotalPower);
  show(*characterDefencePowerValueText, totals.defenceTotalPower);
  show(*characterMagicAttackPowerValueText, totals.magicAttackTotalPower);
  show(*characterMagicDefencePowerValueText, totals.magicDefenceTotalPower);
  questDeckEditButton->SetDeckModel(deck);
  deckDataId = deck->DeckDataId();
}

// After a failed call the popup has its numbers only.
Routine DeckSetConfirmPopUpParts::SetScrollView() {
  const auto slots = co_await DeckDetailModelRepository::GetDeckSlots(deckDataId, showError);
  if (!slots) co_return;
  const auto owned = co_await CardModelRepository::GetCardModelList(showError);
  if (!owned) co_return;
  const auto user = co_await UserModelRepository::GetUserData(showError);
  if (!user) co_return;

  CardModels cards;
  for (const auto& slot : slots->cards) {
    const auto card = std::ranges::find(*owned, slot->cardDataId, [](const auto& each) { return each->CardDataId(); });
    if (!slot->isSubDeck && card != owned->end()) cards.push_back(*card);
  }
  ShowCards(cards, user->maxDeckCardNum);
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill) &&
      UserMiniTutorialDataModelRepository::GetMiniTutorialModel().IsSupportJobRelease())
    co_await ShowSupportJobs(slots->supportJobs, user->maxSupportJob);
}

void DeckSetConfirmPopUpParts::ShowCards(const CardModels& cards, int weaponSlots) {
  const auto& slots = *scrollView->slots;
  const auto fill = [&](DeckConfirmCards& row, CardType type, int count, const SpritePtr& emptyIcon) {
    auto ofType = CardModelRepository::FilterModelByCardType(cards, type);
    ofType.resize(static_cast<size_t>(std::max(count, 0)));
    for (const auto& card : ofType) row.Add(card, emptyIcon);
  };
  fill(*slots.weaponCardParts, CardType::Weapon, weaponSlots, {});
  for (const auto part : Model::Deck::protectorIndexArray) {
    const auto worn = std::ranges::find(cards, static_cast<int>(part),
                                        [](const auto& card) { return card->Master().OrBlank().cardDetailType; });
    slots.protectorCardParts->Add(worn != cards.end() ? *worn : nullptr,
                                  EmptyIconOf(static_cast<CardDetailType>(part)));
  }
  fill(*slots.artCardParts, CardType::Art, DeckModel::MaxMainArtCardCount, EmptyIconOf(CardDetailType::Art));
}

Routine DeckSetConfirmPopUpParts::ShowSupportJobs(std::vector<SupportJobModel> chosen, int slots) {
  if (!co_await CharacterModelRepository::GetCharacterModelList(showError)) co_return;
  const auto& row = scrollView->slots->supportJobParts;
  ShowPart(row, true);
  for (int i = 0; i < slots; i++)
    row->Add(i < std::ssize(chosen) ? CharacterModelRepository::GetDataOrMstByCharacterMstId(chosen[i]->characterMstId)
                                    : nullptr);
}

}  // namespace Varek::View::Deck
