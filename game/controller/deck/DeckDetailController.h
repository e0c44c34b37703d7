/*
 * Declares a page of views and the controller that lets a player edit one deck on it. OnStart()
 * runs Open(), which loads the models, settles name, job and slots in the work, and only then
 * fills the page and looks for a guide that is due. From then on the handlers take the player's
 * input, with work as the edited state and deckModel as the stored one to fall back on. The
 * screen's own data holds the open tab and the flags for guides still to be played, so both
 * outlive this object.
 */
#pragma once
#include "game/controller/card/CardListSettings.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/event_handler/character/CharacterDetailEvents.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/deck/IDeckLimitBreakShortageConfirmPopupHideEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/deck/DeckRecords.h"
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/text/InputFieldValidator.h"
#include "game/view/deck/detail/DeckDetailCharacterParts.h"
#include "game/view/deck/detail/DeckDetailParts.h"
#include "game/view/deck/detail/PageSelectLimitBreakParts.h"
#include "game/view/deck/status/DeckStatus.h"

namespace Varek::Controller::Deck {

// All that the screen shows of a deck; none of it is there until that has been loaded.
class DeckDetailPage : public Component {
 public:
  // InitializeViews() adds two listeners: each change puts the trimmed text into the work, and the
  // end of an edit writes the work's name back into the field.
  WIRED(PublicInputField, titleInput);
  WIRED(View::Deck::DeckNameResetButton, nameResetButton);
  // Shown only for a stored deck whose IsGvg() is true; a new deck has no model to ask, so the
  // icon stays hidden.
  WIRED(Image, deckGvgUsedIconImage);
  WIRED(DeckDetailCharacterParts, characterParts);
  WIRED(DeckStatus, deckStatusParts);
  WIRED(View::Deck::DeckCharacterChangeButton, characterChangeButton);
  WIRED(DeckSetCardParts, deckSetCardParts);
  WIRED(DeckDetailParts, deckDetailParts);
  WIRED(CardListHeader, cardHeaderParts);
  WIRED(View::Deck::SelectLimitBreakSkillButtonNormal, selectLimitBreakSkillButtonNormal);
  WIRED(View::Deck::SelectLimitBreakSkillButtonGrayedOut, selectLimitBreakSkillButtonGrayedOut);
  WIRED(View::Deck::MainWeaponPowerDataPopupButton, mainWeaponPowerDataPopupButton);
  WIRED(ExtraMissionNavigationView, extraMissionNaviParts);  // above "Recommend"
};

// The screen on which one deck is edited. Everything goes into the work, which travels with the screen's data to the
// selections and back, and is saved when the player leaves them all.
class DeckDetailController : public BaseController,
                             public IDeckDetailEventHandler,
                             public IDeckSubEquipmentEventHandler,
                             public IDeckLimitBreakSelectEventHandler,
                             public IDeckLimitBreakShortageConfirmPopupHideEventHandler,
                             public IDeckDetailCharacterPressHandler,
                             public IJobConfirmGvgSpecialEffectButtonEventHandler,
                             public ISupportJobPartsClickEventHandler,
                             public ISupportJobPartsPressEventHandler,
                             public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = DeckDetailInitialData;

  // Open() calls StartTransitionInAnimation() itself as its last step, after success and failure
  // alike, because the views can't be filled before the loads have ended.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnTransitionSceneBackStart() override;
  void OnPressAndroidBackKey() override;

  // --- Slots, name and job

  void OnChangeTypeTab(DeckSlotType deckDetailModelType) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickSupportJob(int index, Ptr<CharacterModel> job) override;
  // The 0 stands for no other character, the same meaning that it has in IsMultipleCharacter() and
  // SpineCharacterModel().
  void OnPressSupportJob(Ptr<CharacterModel> job) override { OnPressDeckDetailCharacter(std::move(job), 0); }
  void OnPressDeckDetailCharacter(Ptr<CharacterModel> job, int multipleCharacterMstId) override;
  void OnChangeCharacter() override;
  void OnMultipleSelectButtonClick() override;
  void OnResetDeckCard() override;
  void OnResetDeckName() override;
  // Changed settings come back through the callback that InitializeViews() attaches to
  // listSettings, and that redraws with ShowNumbers().
  void OnNumberValueChangePopupButtonClick() override { listSettings->OnClickNumberValueView(); }
  void OnMainWeaponPowerDataPopupButtonClick() override;
  void OnClickJobConfirmGvgSpecialEffectButton() override;

  // --- Limit-break skills and recommendations (DeckDetailTools.cpp)

  void OnSelectLimitBreakSkillButtonNormalClick() override;
  void OnSelectLimitBreakSkillButtonGrayedOutClick() override;
  void OnHideLimitBreakShortageConfirmPopup(Ref<PopupView> popupView, Callback<> action,
                                            Routine parallelAsync) override;
  void OnSubmit() override;
  void OnCancel() override { CloseLimitBreakSelection(false); }
  void OnRecommendDeckPopupButtonClick() override;
  void OnRecommendDeckCard(bool isSubDeck, CardRefineAttribute cardAttribute, CardAttackType attackType,
                           std::vector<int> useWeaponCardDetailTypes) override;
  // The sub deck is asked for without filters: attribute and attack type are value-initialised and
  // the list of weapon types is empty.
  void OnRecommendSubDeckCard() override { OnRecommendDeckCard(true, {}, {}, {}); }

  // --- The guides (DeckDetailGuides.cpp)

  void WhenSubEquipmentButtonClicked() override { Play(MiniTutorialType::SubEquipmentTutorial); }
  void WhenMiniTutorialConversationFinished() override;

 protected:
  // Nobody waits for this task. Until it has passed InitializeDeck(), deckModel may be null and
  // the page is unfilled.
  void OnStart() override { StartTask(Open()); }
  void OnEnable() override;

 private:
  // Const, yet it gives a mutable reference: AfterMiniTutorial() clears the guide flags through
  // it. The cast is dereferenced unchecked, so initialData must hold an InitialData.
  InitialData& Data() const { return *initialData.As<InitialData>(); }
  DeckSlotType EditType() const { return Data().editType; }
  // Derived from the edit type at each call, so there is no second flag to keep in step with the
  // tab.
  bool IsSubDeck() const { return DeckSlotKind::Of(EditType()).isSubDeck; }
  // Open() and InitializeDeck() pass the way back as okAct when the deck can't be shown.
  void Tell(std::string message, Callback<> okAct = {});
  void EditOn(SceneType scene, const BaseInitialData& data);
  void UpdateDeckCardView();
  void ShowJob();
  void ShowAvatar();
  void ShowNumbers();
  void ManageToolButtons();
  void TakeOffAll(bool isSubDeck);

  // DeckDetailLoad.cpp. Those that say false have told the player, unless a call was given up.
  Routine Open();
  RoutineOf<bool> PrepareModels();
  RoutineOf<bool> InitializeDeck();
  RoutineOf<bool> DecideAndBuildEditTargetDeck();
  // Adds listeners to the page, so it must run just once for each screen object; Open() is its
  // place.
  void InitializeViews();
  // Fetches only the list of jobs, not the deck, and redraws the job with it.
  Routine ReloadDeck();
  ApiErrors LeaveAfterError();
  std::string StoredName() const;

  int LimitBreakCapacity() const;
  bool HasLimitBreakWeapon() const;
  void SetLimitBreakSelectionMode(bool isSet, bool isSubmit);
  void SwitchToSelectLimitBreakSkillMode();
  void OnSelectLimitBreakCard(int cardDataId);
  void CloseLimitBreakSelection(bool isSubmit);
  Routine Recommend(Net::Http::Deck::DeckRecommendReq request);
  void ApplyRecommendation(const Net::Http::Deck::DeckRecommendRes& answer, bool isSubDeck);

  bool IsMultipleCharacter() const;
  Ptr<CharacterModel> SpineCharacterModel() const;
  bool MayAppearAs(int multipleCharacterMstId) const;
  void ShowReleasedFeatures();
  bool Play(MiniTutorialType type);  // false when it isn't due
  void CheckAndPlayMiniTutorial();
  bool CheckAndPlayHaveMultipleCharacterMiniTutorial();
  bool CheckAndPlayMultipleCharacterMiniTutorial();
  Routine AfterMiniTutorial();
  RoutineOf<bool> ReloadSupportSlots();
  void CheckAndShowMaxSupportJobReleasePopup();

  WIRED_SELF(DeckEditingControllerExtension, deckEditingControllerExtension);
  WIRED_SELF(CardListSettings, listSettings);
  WIRED(DeckDetailPage, page);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED_TEMPLATE(PageSelectLimitBreakParts, pageSelectLimitBreakPartsTemplate);

  BaseInitialData initialData;  // shared with the history, so that the screen comes back as it was
  // Open() tests this for null before it loads. Methods that run later dereference it without a
  // test.
  Ptr<EquipmentEditWork> work;
  Ptr<DeckModel> deckModel;  // as it is stored; none for a new deck
  // No value means that the content is switched off or the list has not been loaded, which differs
  // from an empty list: MayAppearAs() lets a character that isn't available through when there is
  // no list, but with an empty one goes on to the weapon rule.
  std::optional<BattleCharacterMultipleModelRepository::Models> battleCharacterMultipleModelList;
  Ref<PageSelectLimitBreakParts> pageSelectLimitBreakParts;  // while skills are being chosen
  bool isClosingLimitBreakSelection = false, isGoingBack = false;
  // These tell AfterMiniTutorial() which guide has just been closed. It reads and clears them in
  // one step, so that a follow-up isn't repeated after the next guide.
  bool presentMiniTutorialIsDeckEdit = false, isPlayHaveMultipleCharacterMiniTutorial = false;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::DeckDetailController;
}
