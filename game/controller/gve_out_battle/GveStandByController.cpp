/*
 * Lets the player pick a deck for a raid's boss and starts the battle with it. On opening, the
 * user, the decks and the jobs are loaded, then a deck is chosen from two sources: the index in
 * the screen's initial data and the deck stored at the last battle. Trips to the deck screens
 * rewrite the initial data beforehand, so that the player returns to the right deck, with its
 * popup open where wanted. The stored deck is written when the screen opens and again when a
 * battle starts.
 */
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/data/gve_out_battle/GveOutBattleValues.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/deck/DeckSetConfirmPopUpParts.h"
#include "game/view/gve_out_battle/GveSpecialEffectPopup.h"
#include "game/view/gve_out_battle/GveStandByStageInfoView.h"
#include "game/view/quest_out_battle/party/QuestSelectDeckViews.h"
#include "game/view/quest_out_battle/party/QuestStandByInfoView.h"

namespace Varek::Controller::QuestOutBattle {

using Data::GveOutBattle::GveStandByValue;
using View::GveOutBattle::StageInfo;

// The last screen before a battle with a raid's boss: the choice of a deck.
class GveStandByController : public GveOutBattle::GveScreen<QuestPartyScreen>,
                             public IQuestUnitStandByEventHandller,
                             public IScrollSnapEventHandler,
                             public EventHandler::GveOutBattle::IGveSummonJoinMemberListEventHandler {
 public:
  using InitialData = GveOutBattle::GveStandByInitialData;

  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // Data of another type is ignored, and initial keeps its defaults.
    if (const auto* given = data.As<InitialData>()) initial = *given;
  }

  // --- The decks

  void OnScrollSnapUpdateIndex(int horizontalIndex, int, Ref<SceneObject> view) override {
    // The event carries the view it came from; those of other scroll views are dropped.
    if (view.Get() != &questSelectDeckScrollView->selectDeckScrollSnapSelector->GetObject()) return;
    const int deckDataId = questSelectDeckScrollView->GetDeckDataId(horizontalIndex);
    questSelectDeckScrollView->SetStartButtonActive(deckDataId > 0);
    // A page without a deck has no id above 0. It switches the start button off but leaves the
    // last real choice in place, so the index keeps pointing at a deck.
    if (deckDataId > 0) selectedDeckIndex = IndexOf(deckDataId);
  }

  // The deck that comes with the event is not used: the popup shows the selected one, and nothing
  // opens if there is none.
  void OnClickDeckDetailButton(Ptr<DeckModel>) override {
    if (const auto deck = SelectedDeck())
      OnShowPopup(QuestOutBattleDefine::popupNameAsDeckSetConfirmPopUp, DeckSetConfirmPopUpParts::InitData{deck});
  }

  void OnClickDeckEditButton(Ptr<DeckModel> deckModel) override {
    // Must come before the transition: the flag makes StartUp open this deck's popup again when
    // the player returns.
    ComeBackWith(selectedDeckIndex, true);
    OnTransitionSceneStart("DeckDetail", DeckDetailInitialData{.deckDataId = deckModel->DeckDataId(),
                                                               .characterDataId = deckModel->CharacterDataId()});
  }

  void OnClickWeaponSpecialEffectButton(Ptr<DeckModel> deckModel) override {
    OnShowPopup("GveSpecialEffectPopup", GveSpecialEffectPopup::InitData{deckModel, initial.stageInfo});
  }

  using BaseController::OnTransitionSceneStart;
  // A deck that is made there will be the last one.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override {
    // The index is one past the present end. With 3 decks it is 3, which is valid only if the
    // reloaded list has a fourth; if none was made, ChooseDeck finds it out of range and takes the
    // stored deck instead.
    if (sceneName == "DeckJobSelection") ComeBackWith(static_cast<int>(decks.size()), initial.showDeckDetail);
    QuestPartyScreen::OnTransitionSceneStart(sceneName, mode, std::move(callback));
  }

  // --- The start

  void OnClickStartButton() override {
    IEventMask::Instance()->Show(MaskType::Scene);
    // Further taps while the check is still running don't start a second battle.
    if (!starting.IsRunning()) starting = StartTask(Start());
  }
  void OnClickRewardDetailButton() override {}
  void OnClickAutoLapButton() override {}

  void OnClickStaminaRecoverButton(bool isEnoughCoin, Ref<PopupView> popupView, Callback<>) override {
    // Runs after the base has handled the recovery. The user model is read again because the
    // header would otherwise go on showing the old stamina; without enough coins nothing has
    // changed, so nothing is refreshed.
    QuestPartyScreen::OnClickStaminaRecoverButton(isEnoughCoin, popupView, Guarded(this, [=, this] {
                                                    if (!isEnoughCoin) return;
                                                    userModel = UserModelRepository::GetOwn();
                                                    UpdateHeaderUserData();
                                                  }));
  }

  // --- Details

  void OnPressCard(int cardMstId, int cardDataId, Ref<Component>) override {
    ShowCard(cardMstId, cardDataId, cardDataId == 0);
  }

  void OnClickCharacter(CharacterModelPtr characterModel) override { OnPressCharacter(std::move(characterModel)); }
  void OnPressCharacter(CharacterModelPtr characterModel) override {
    if (!characterModel || !userModel) return;
    // Other players' jobs lead to their profile through GveScreen, the player's own to the job's
    // details. Before the user model is loaded the two can't be told apart, so the press is
    // ignored above.
    if (characterModel->UserId() != userModel->userId) return GveScreen::OnPressCharacter(characterModel);
    OnAliveTransitionSceneStart("CharacterDetail",
                                CharacterDetailInitialData{.characterMstId = characterModel->CharacterMstId(),
                                                           .characterDataId = characterModel->CharacterDataId()});
  }

  void OnJoinMemberListButtonClicked(const StageInfo& stageInfo) override {
    OnShowPopup("GveSummonJoinMemberPopup", View::GveOutBattle::GveSummonJoinMemberInitData{stageInfo});
  }

 private:
  // The music of before goes on until the player comes back from a card's or a job's details.
  void OnEnable() override {
    GveScreen::OnEnable();
    // On the first opening the area isn't loaded yet, so this does nothing then. It takes effect
    // when the screen is enabled again later.
    if (area) PlayBgm(area->cueSheetName, area->cueName);
  }
  void OnStart() override { StartTask(StartUp()); }

  Routine StartUp() {
    IEventMask::Instance()->Show(MaskType::Transition);
    if (!co_await LoadModels()) co_return;
    InitializeView();
    co_await NextFrame();
    StartTransitionInAnimation();
    // The exchange uses the request up. ChooseDeck has just written it back into the initial data,
    // so the next line has to clear it there too, or the popup would open again on every later
    // return.
    if (!std::exchange(initial.showDeckDetail, false)) co_return;
    ComeBackWith(selectedDeckIndex, false);
    OnClickDeckDetailButton(SelectedDeck());
  }

  // False after a failure, whose popup leads to the quest menu.
  RoutineOf<bool> LoadModels() {
    // Each load is awaited in turn, and the members are set only after all three have succeeded. A
    // failure therefore leaves userModel and area empty, which is what OnPressCharacter and
    // OnEnable test for.
    const auto user = co_await Extension::GetUserModel();
    if (!user) co_return false;
    const auto own = co_await Extension::GetDeckModelList();
    if (!own) co_return false;
    const auto jobs = co_await Extension::GetCharacterModelList();
    if (!jobs) co_return false;
    userModel = user;
    // Joins each deck with its job, which is why the job list has to be there before the decks can
    // be kept.
    decks = DeckModelRepository::SetCharacterToDeckList(*own, *jobs);
    area = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(initial.stageInfo.questAreaMstId);
    stage = QuestStageMstModelRepository::GetByQuestStageMstId(initial.stageInfo.questStageMstId);
    co_return true;
  }

  void InitializeView() {
    // Comes first, since the scroll view below is opened at the index chosen here.
    ChooseDeck();
    const auto areaJobs = QuestAreaCharacterMstModelRepository::GetQuestAreaCharacterMstModelList();
    CheckMasterInfo(areaJobs);
    questSelectDeckScrollView->SetInitializeView(selectedDeckIndex, decks,
                                                 {.questAreaMstId = initial.stageInfo.questAreaMstId,
                                                  .areaJobs = areaJobs,
                                                  .bonusCharacterMstIds = initial.stageInfo.bonusCharacterMstIds},
                                                 std::ssize(decks) >= userModel->maxDeckNum);
    gveStandByStageInfoView->SetUi(initial.stageInfo);
    questUnitStandByHeading->Initialize(area, stage);
    InitializeQuestHeader();
  }

  // That of the last battle. On the way back from the decks it is the one that was made or looked at there, which the
  // stored one isn't.
  void ChooseDeck() {
    // Decks are matched by id, because places shift. Say the stored deck has index 2 and id 50,
    // and the screen is asked for index 2: that is no new wish, so id 50 is looked up, and if an
    // earlier deck was deleted it is found at 1. If the screen is asked for 4 and there are 5
    // decks, the differing index wins and deck 4 is taken. With neither, the choice falls to index
    // 0.
    const auto last = StoredValueBase::GetValue<GveStandByValue>();
    const int asked = initial.selectedDeckIndex, known = IndexOf(last.selectedDeckDataId);
    const bool comesFromDecks = asked != last.selectedDeckIndex && asked >= 0 && asked < std::ssize(decks);
    selectedDeckIndex = comesFromDecks ? asked : std::max(known, 0);
    // When the choice is only the fallback to the first deck, the stored value is reset rather
    // than set to a deck that the player never picked.
    Remember(comesFromDecks || known >= 0 ? SelectedDeck() : nullptr);
    ComeBackWith(selectedDeckIndex, initial.showDeckDetail);  // its place may be another since a deck was deleted
  }

  // Index and id are stored together: ChooseDeck compares the index to notice a new wish and uses
  // the id to find the deck. Null stores the default value.
  void Remember(const Ptr<DeckModel>& deck) {
    StoredValueBase::SetValue(
        deck ? GveStandByValue{.selectedDeckIndex = selectedDeckIndex, .selectedDeckDataId = deck->DeckDataId()}
             : GveStandByValue());
  }

  // Gives -1 for an id that is not in the list; ChooseDeck turns that into 0.
  int IndexOf(int deckDataId) const {
    const auto found = std::ranges::find(decks, deckDataId, [](const auto& deck) { return deck->DeckDataId(); });
    return found == decks.end() ? -1 : static_cast<int>(found - decks.begin());
  }
  // Null when the list is empty or the index lies outside it.
  Ptr<DeckModel> SelectedDeck() const {
    return selectedDeckIndex >= 0 && selectedDeckIndex < std::ssize(decks)
               ? decks[static_cast<size_t>(selectedDeckIndex)]
               : nullptr;
  }

  // Replaces the data this screen is opened with when the player comes back. The member initial is
  // left as it is.
  void ComeBackWith(int deckIndex, bool showDeckDetail) {
    UpdateCurrentInitialData(InitialData{initial.stageInfo, deckIndex, showDeckDetail});
  }

  Routine Start() {
    // The event may have ended while the screen was open, so it is checked before anything is
    // hidden or stored.
    if (!co_await Api::CheckQuestEvent(initial.stageInfo.questStageMstId)) co_return;
    const auto deck = SelectedDeck();
    HeaderCanvas::Instance()->SetActive(false);
    FooterCanvas::Instance()->SetActive(false);
    // Stored before the screen is left, so that the next visit finds this deck by its id.
    Remember(deck);
    extension->TransitionToGveAsCreateBattle(initial.stageInfo.questAreaMstId, initial.stageInfo.questStageMstId,
                                             initial.stageInfo.orderNo, deck->DeckDataId());
  }

  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestUnitStandByHeading, questUnitStandByHeading);
  WIRED(GveStandByStageInfoView, gveStandByStageInfoView);
  WIRED(QuestSelectDeckScrollView, questSelectDeckScrollView);

  InitialData initial;
  int selectedDeckIndex{};  // in decks
  std::vector<Ptr<DeckModel>> decks;
  Ptr<UserModel> userModel;
  // Tested as a flag in OnEnable, so it should be set only once the screen may play the area's
  // music.
  VarekQuestAreaMstModel area;  // none until all is loaded, nor if the masters lack it
  QuestStageMstModel stage;
  TaskHandle starting;
};
SCENE("GveStandBy", GveStandByController);

}  // namespace Varek::Controller::QuestOutBattle
