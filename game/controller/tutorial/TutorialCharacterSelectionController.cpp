/*
 * Lets the player pick a character on a page that the guides introduce first. OnStart begins the
 * talk, the end of the talk builds the page, and each selection updates selectedCharacterMstId.
 * Confirming sends that id while the popup is being closed; GoOn then either lets Decide play the
 * ending and move to the movie, or frees the page for another choice. isSetCharacter marks the
 * page as ready, isSending holds off a second confirmation, and isAgreed carries the server's
 * answer from Send to GoOn.
 */
#include "game/controller/tutorial/TutorialCharacterSelectionController.h"

#include <algorithm>

#include "engine/effects/Effect.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

using Net::Http::Tutorial::TutorialApi;
using View::Tutorial::CharacterSelectConfirmPopupParts;
using Group = View::Tutorial::TutorialCharacterSelectGroupParts;

SCENE("TutorialCharacterSelection", TutorialCharacterSelectionController);

namespace {

constexpr float plainMoveTime = 1.25f, leavingTime = 0.3f;
constexpr float beforeTalk = 0.3f, beforeSelection = 0.5f, beforeVoice = 0.5f;
constexpr float beforeFigure = 1, figureTime = 4;

std::vector<NavigatorTalkData> TalkDataList() {
  using enum NavigatorType;
  constexpr auto talk = TalkMotion::Talk;
  return {{Reze, 10, talk, TalkEvent::None, false, "cv_tutorial@028"},
          {Duzavi, 11, talk, TalkEvent::None, false, "cv_tutorial@029"},
          {Reze, 12, talk, TalkEvent::None, false, "cv_tutorial@030"},
          {Duzavi, 0, TalkMotion::Laugh},
          {Duzavi, 13, talk, TalkEvent::None, false, "cv_tutorial@031"}};
}

// On a long screen the page is narrower beside its height.
void FitEffects(SceneObject& group) {
  constexpr float widest = 0.5625f, usual = 1.6f;
  // The ratio is capped at widest. A 1080 by 1920 screen has 0.5625 and gets a scale of 0.9; 1080
  // by 2400 has 0.45 and gets 0.72; a ratio of 0.75 is cut to 0.5625 and gets 0.9 again.
  const float scale = usual * std::min(Engine::Screen::Size().x / Engine::Screen::Size().y, widest);
  // Multiplies the scale that is already there, so calling this twice for the same group would
  // shrink its effects twice.
  for (const auto& effect : group.GetComponentsInChildren<Effect>(true))
    effect->SetExtraScale({effect->ExtraScale().x * scale, effect->ExtraScale().y * scale});
}

}  // namespace

Routine TutorialCharacterSelectionController::TransitionSequence(Transition transition) {
  // Only a move without data gets this time; one that brings data keeps the time its caller has
  // set.
  if (!transition.data) transition.time = plainMoveTime;
  return BaseController::TransitionSequence(std::move(transition));
}

void TutorialCharacterSelectionController::OnStart() {
  FitEffects(tutorialCharacterSelectGroupParts->GetObject());
  IEventMask::Instance()->HideLoadingCircle();
  BgmManager::PlayTutorial();
  StartTask(StartTalk());
}

Routine TutorialCharacterSelectionController::StartTalk() {
  co_await Seconds(beforeTalk);
  naviExtension->Initialize(TalkDataList(), false);
}

void TutorialCharacterSelectionController::OnNavigatorTalkFinished() { StartTask(SetUpSelection()); }

Routine TutorialCharacterSelectionController::SetUpSelection() {
  co_await Seconds(beforeSelection);
  auto characters = CharacterModelRepository::GetAllByCharacterMst();
  // Drops every character whose id isn't listed in characterMstIds.
  std::erase_if(characters, [](const auto& character) {
    return std::ranges::count(Group::characterMstIds, character->CharacterMstId()) == 0;
  });
  tutorialCharacterSelectGroupParts->Initialize(std::move(characters));
  StartTransitionInAnimation();
  // The group has to be initialized by now, since the first choice is read from it. That choice is
  // taken over without a greeting.
  OnSelectTutorialCharacter(tutorialCharacterSelectGroupParts->SelectedMstId(), false);
  tutorialCharacterSelectGroupParts->SetIsSetCharacter(true);
  // Set last: from here on a selection can be greeted and the back key is answered.
  isSetCharacter = true;
}

// --- The choice

void TutorialCharacterSelectionController::OnSelectTutorialCharacter(int characterMstId, bool playVoice) {
  selectedCharacterMstId = characterMstId;
  if (isSetCharacter && playVoice) StartTask(Greet(CharacterModelRepository::GetByCharacterMstId(characterMstId)));
}

Routine TutorialCharacterSelectionController::Greet(Ptr<CharacterModel> character) {
  co_await Seconds(beforeVoice);
  // The lookup by id may have given null, and then there is no greeting.
  if (character) CharacterVoiceManager::PlayMypageRandom(*character);
}

void TutorialCharacterSelectionController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                                       Callback<> callback, const std::string& path) {
  const bool isConfirmation = pagePopupName == "CharacterSelectConfirmPopup";
  BaseController::OnShowPopup(
      pagePopupName, isConfirmation ? CharacterSelectConfirmPopupParts::InitData{selectedCharacterMstId} : data,
      std::move(callback), path);
}

// --- The decision

void TutorialCharacterSelectionController::OnCompleteSelection() {
  // exchange raises the flag and returns its old value, so a second confirmation before GoOn ends
  // here and the id is sent once.
  if (std::exchange(isSending, true)) return;
  SetButtonEnabled(false);
  // Starts from a no, so that an earlier try can't count as agreement to this one.
  isAgreed = false;
  tutorialCharacterSelectGroupParts->isCharacterSelected = true;
  IEventMask::Instance()->Show(MaskType::Transition);
  // GoOn reads what Send has written to isAgreed, so it relies on being called after Send has
  // ended.
  OnHidePopup(GetCurrentPopupView<CharacterSelectConfirmPopupParts>(), Guarded(this, [this] { GoOn(); }), Send());
}

Routine TutorialCharacterSelectionController::Send() {
  const auto answer = co_await TutorialApi::SetCharacter({selectedCharacterMstId}, {}, ShowErrors());
  isAgreed = answer && answer->success;
  // With no answer at all, the message is left to ShowErrors. Only an answer that refuses opens a
  // popup here, with the server's own words.
  if (answer && !isAgreed)
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{.description = answer->message, .isAndroidBackEnable = true});
}

// Without the server's word the player chooses again.
void TutorialCharacterSelectionController::GoOn() {
  isSending = false;
  // After a yes the Transition mask stays up and the buttons stay disabled while Decide plays.
  if (isAgreed) return void(StartTask(Decide()));
  // From here on, takes back what OnCompleteSelection has switched: the mask, the buttons and
  // isCharacterSelected. A new switch there needs its counterpart here.
  IEventMask::Instance()->Hide(MaskType::Transition);
  SetButtonEnabled(true);
  tutorialCharacterSelectGroupParts->isCharacterSelected = false;
}

Routine TutorialCharacterSelectionController::Decide() {
  const auto character = CharacterModelRepository::GetByCharacterMstId(selectedCharacterMstId);
  const auto& effect = questResultJobClearBounsEffectView;
  IEventMask::Instance()->HideLoadingCircle();
  // If the character isn't found, the effect still plays, with an empty name.
  effect->InitializeForCharacter(character ? character->Name() : "", selectedCharacterMstId);
  effect->OnSetQuestNewOpenEffect();
  tutorialCharacterSelectGroupParts->OnSetEffectTutorialCharacterSelectBouns();
  // Switched off, it would stop loading.
  const auto figure = effect->CharacterSpineL()->GetObject().NeedComponent<CanvasGroup>();
  // Alpha hides the figure while its object stays active.
  figure->SetAlpha(0);
  // The ending lasts about 5 seconds before the move: 1 without the figure, then 4 with it.
  co_await Seconds(beforeFigure);
  figure->SetAlpha(1);
  co_await Seconds(figureTime);
  // The page and the figure go and the background turns black, so the move starts from black and
  // not from the page.
  effItemBack->SetActive(false);
  BackGround->SetColor(Color::Black());
  tutorialCharacterSelectGroupParts->GetObject().SetActive(false);
  figure->SetAlpha(0);
  OnTransitionSceneStart(std::string(NameOf(SceneType::TutorialMovie)),
                         TutorialMovieInitialData{.moviePattern = MoviePattern::pattern2}, {}, leavingTime);
}

void TutorialCharacterSelectionController::OnPressAndroidBackKey() {
  // Until SetUpSelection is through, and while a mask blocks it, the key does nothing.
  if (isSetCharacter && !IEventMask::Instance()->BlocksBackKey()) ShowPopupWithAndroidBackkeyDisabled({});
}

}  // namespace Varek::Controller::Common
