/*
 * Shows a deck in full: its job, name and totals, then its cards and support jobs. SetData draws
 * the first group at once from the given deck and keeps the deck's id. SetScrollView uses that id
 * to load the slots, so it has to run after SetData; it then matches the slots with the owned
 * cards and adds the tiles, empty ones included.
 */
#include "game/view/deck/DeckSetConfirmPopUpParts.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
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
  // A null card means a free slot, which gets the empty icon and takes no taps.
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
  const auto showName = [](Text& text, const std::string& name) {
    // An empty name is logged and the text stays as it was. The deck's name is tested after
    // WithoutEffect, so one that becomes empty there counts as empty too.
    if (name.empty())
      Log::Error("{}", Card::noSuchValue);
    else
      text.SetText(name);
  };
  const auto& totals = deck->Record();
  jobParts->Initialize(deck->CharacterModel(), true);
  showName(*deckSetNameValueText, WithoutEffect(deck->DeckName()));
  // The guard keeps a deck without a character from being dereferenced for its name.
  if (deck->HasCharacter()) showName(*characterNameValueText, deck->CharacterModel()->Name());
  ShowPart(deckGvgUsedIcon, deck->IsGvg());
  power->Show(totals);
  ShowNumber(*characterMaxHpValueText, totals.maxHp);
  ShowNumber(*characterAttackPowerValueText, totals.attackTotalPower);
  ShowNumber(*characterDefencePowerValueText, totals.defenceTotalPower);
  ShowNumber(*characterMagicAttackPowerValueText, totals.magicAttackTotalPower);
  ShowNumber(*characterMagicDefencePowerValueText, totals.magicDefenceTotalPower);
  questDeckEditButton->SetDeckModel(deck);
  deckDataId = deck->DeckDataId();
}

// Lets loads of different types wait in one list of tasks by writing each result into a variable
// of the caller. That variable has to outlive the task.
template <class T>
static Routine Into(RoutineOf<T> load, T& result) {
  result = co_await load;
}

// The loads run side by side. After a failed one, of which the first speaks, the popup has its numbers only.
Routine DeckSetConfirmPopUpParts::SetScrollView() {
  // Copies of this callback share the flag through the pointer. The exchange returns its old
  // value, so the first failure finds false and shows its errors, and later ones find true and
  // stay silent.
  const ApiErrors onError = [hasSpoken = std::make_shared<bool>(false)](const std::vector<BriscResError>& errors) {
    if (!std::exchange(*hasSpoken, true)) showError(errors);
  };
  std::optional<Model::Deck::DeckSlots> slots;
  Loaded<Ptr<CardModel>> owned;
  Ptr<UserModel> user;
  Loaded<Ptr<CharacterModel>> jobs;
  std::vector<TaskHandle> loads{StartTask(Into(DeckDetailModelRepository::GetDeckSlots(deckDataId, onError), slots)),
                                StartTask(Into(CardModelRepository::GetCardModelList(onError), owned)),
                                StartTask(Into(UserModelRepository::GetUserData(onError), user))};
  // While support skills are blocked, jobs stays empty, which also skips the support jobs at the
  // end.
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill))
    loads.push_back(StartTask(Into(CharacterModelRepository::GetCharacterModelList(onError), jobs)));
  // Every task is awaited, even after a failure, because each writes into a local of this routine;
  // returning earlier would leave those references dangling.
  for (const TaskHandle& load : loads) co_await load;
  if (!slots || !owned || !user) co_return;

  CardModels cards;
  for (const auto& slot : slots->cards) {
    const auto card = std::ranges::find(*owned, slot->cardDataId, [](const auto& each) { return each->CardDataId(); });
    // Leaves out sub-deck slots and cards that the player doesn't own. The others keep the order
    // of the slots.
    if (!slot->isSubDeck && card != owned->end()) cards.push_back(*card);
  }
  ShowCards(cards, user->maxDeckCardNum);
  // The loaded list is tested only for having arrived; the tiles take their jobs from the
  // repository. Without it the cards are still shown.
  if (jobs && UserMiniTutorialDataModelRepository::GetMiniTutorialModel().IsSupportJobRelease())
    ShowSupportJobs(slots->supportJobs, user->maxSupportJob);
}

void DeckSetConfirmPopUpParts::ShowCards(const CardModels& cards, int weaponSlots) {
  const auto& slots = *scrollView->slots;
  const auto fill = [&](DeckConfirmCards& row, CardType type, int count, const SpritePtr& emptyIcon) {
    auto ofType = CardModelRepository::FilterModelByCardType(cards, type);
    // Makes the row exactly as long as its slots: 3 weapons in 5 slots gain two nulls, which Add
    // draws as empty tiles, and 7 would be cut to 5. A negative count becomes 0, since the cast
    // would turn it into a huge size.
    ofType.resize(static_cast<size_t>(std::max(count, 0)));
    for (const auto& card : ofType) row.Add(card, emptyIcon);
  };
  fill(*slots.weaponCardParts, CardType::Weapon, weaponSlots, {});
  for (const auto part : Model::Deck::protectorIndexArray) {
    // Protectors are placed by part and not by slot order, so each part has its fixed tile, and a
    // missing one shows the icon of that part.
    const auto worn = std::ranges::find(cards, static_cast<int>(part),
                                        [](const auto& card) { return card->Master().OrBlank().cardDetailType; });
    slots.protectorCardParts->Add(worn != cards.end() ? *worn : nullptr,
                                  EmptyIconOf(static_cast<CardDetailType>(part)));
  }
  fill(*slots.artCardParts, CardType::Art, DeckModel::MaxMainArtCardCount, EmptyIconOf(CardDetailType::Art));
}

void DeckSetConfirmPopUpParts::ShowSupportJobs(const std::vector<SupportJobModel>& chosen, int slots) {
  const auto& row = scrollView->slots->supportJobParts;
  ShowPart(row, true);
  // Draws one tile per slot the player has: with 3 slots and 1 chosen job, two tiles get null.
  // Chosen jobs beyond the slots are not drawn.
  for (int i = 0; i < slots; i++)
    row->Add(i < std::ssize(chosen) ? CharacterModelRepository::GetDataOrMstByCharacterMstId(chosen[i]->characterMstId)
                                    : nullptr);
}

}  // namespace Varek::View::Deck
