// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DeckSetConfirmController.h"

#include "game/event_handler/deck/DeckInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/user/UserModel.h"
#include "game/net/deck/DeckApi.h"
#include "game/util/PlayerText.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Deck {

// Runs the screen of one stored deck, from loading it to choosing it for guild battles. Initialize
// has to store the deck's id before OnStart starts Open, which loads the data step by step and
// then plays the opening animation. Load keeps the page hidden until every request has succeeded,
// and fills it in one go. OnSet asks the player first, and Set then tells the server and changes
// the mark.
SCENE("DeckSetConfirm", DeckSetConfirmController);

namespace {

constexpr TextKey cannotBeShownText{51269};

// Without gaps; what the player no longer has is left out.
DeckEquipment EquipmentOf(const Model::Deck::DeckSlots& slots, const CardModels& cards, const CharacterModels& jobs) {
  DeckEquipment deck;
  // Gives every kind of card an entry, so that a kind without cards is an empty row and not a
  // missing key.
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) deck.cards[kind.type] = {};
  for (const auto& slot : slots.cards) {
    const auto card = std::ranges::find(cards, slot->cardDataId, [](const auto& each) { return each->CardDataId(); });
    // A card that is not found leaves no hole: slots for cards 7, 8 and 9, with 8 gone, give 7 and
    // 9.
    if (card != cards.end())
      deck.cards[DeckDetailModel::GetType((*card)->CardType(), slot->isSubDeck)].push_back(*card);
  }
  for (const auto& slot : slots.supportJobs) {
    const auto job =
        std::ranges::find(jobs, slot->characterMstId, [](const auto& each) { return each->CharacterMstId(); });
    if (job != jobs.end()) deck.supportJobs.push_back(*job);
  }
  return deck;
}

}  // namespace

void DeckSetConfirmController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves the id at 0, which sends Open to the default scene.
  if (const auto* given = data.As<InitialData>()) deckDataId = given->deckDataId;
}

Routine DeckSetConfirmController::Open() {
  if (deckDataId == 0) co_return OnTransitionSceneStart(defaultScene);
  co_await Load();
  // Runs after a failed Load too, so that the screen with its way back still appears.
  StartTransitionInAnimation();
}

// After a failure the screen has only the way back.
Routine DeckSetConfirmController::Load() {
  deckModel = co_await DeckModelRepository::GetDeckModel(deckDataId, ShowErrors());
  if (!deckModel) co_return;
  if (!deckModel->HasRecord())
    co_return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = cannotBeShownText()});
  const auto slots = co_await DeckDetailModelRepository::GetDeckSlots(deckDataId, ShowErrors());
  if (!slots) co_return;
  const auto cards = co_await CardModelRepository::GetCardModelList(ShowErrors());
  if (!cards) co_return;
  const auto user = co_await UserModelRepository::GetUserData(ShowErrors());
  if (!user) co_return;
  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ShowErrors());
  if (!jobs) co_return;

  // Has to come before the parts are filled, because DeckSetConfirmParts reads the job from the
  // deck's CharacterModel.
  DeckModelRepository::SetCharacterToDeck(deckModel, *jobs);
  page->GetObject().SetActive(true);
  page->titleText->SetText(WithoutEffect(deckModel->DeckName()));
  page->deckStatus->SetDeckSetConfirmViewType(*deckModel);
  page->deckSetCardParts->Initialize(EquipmentOf(*slots, *cards, *jobs), *user);
  page->deckSetConfirmParts->Initialize(deckModel);
}

void DeckSetConfirmController::OnSet(int) {
  // Needs a loaded deckModel for the name in the question. Nothing is sent until the player
  // agrees.
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = WithoutEffect(deckModel->DeckName()) +
                                                        LocalizationManager::LocalizeScript("を決戦で使用しますか?"),
                                         .okAct = [this] { StartTask(Set()); }});
}

// The player's row goes with the decks, and the header needs it.
Routine DeckSetConfirmController::Set() {
  const auto answer = co_await DeckApi::UpdateIsGvgDeck({.deckDataId = deckDataId}, {}, ShowErrors());
  if (!answer) co_return;
  if (answer->result) {
    // The mark changes before the player's row is fetched again, so it is right even if that
    // request fails. In that case the server's message is not shown.
    page->deckSetConfirmParts->SetDeckGvgUsedIcon(true);
    if (!co_await UserModelRepository::GetUserData(ShowErrors())) co_return;
  }
  // Independent of the result: a refusal with a message is shown as well.
  if (!answer->message.empty())
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = answer->message});
}

void DeckSetConfirmController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                      Callback<> callback) {
  if (sceneName != NameOf(SceneType::DeckDetail))
    return BaseController::OnTransitionSceneStart(sceneName, mode, std::move(callback));
  // Picks the overload that takes initial data, not this method again. The detail scene needs to
  // know the deck and its job, which a plain scene name cannot tell it.
  OnTransitionSceneStart(
      sceneName, DeckDetailInitialData{.deckDataId = deckDataId, .characterDataId = deckModel->CharacterDataId()},
      std::move(callback));
}

}  // namespace Varek::Controller::Deck
