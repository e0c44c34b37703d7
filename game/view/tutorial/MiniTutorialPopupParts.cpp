/*
 * Plays the guides' lines in one of two ways, chosen by the type. Types with a picture load it and
 * then add a balloon for each line; the others hand all their lines to tutorialConversationLogic,
 * which plays them in a strip. SetData has to come before OnStart, which branches on the
 * isPattern1 set there. Both ways end in Finish: the balloons by a tap after the last line, the
 * strip by its callback. The question about energy interrupts the strip, and either answer resumes
 * the lines that were left.
 */
#include "game/view/tutorial/MiniTutorialPopupParts.h"

#include "game/asset_bundle/tutorial/MiniTutorialAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Tutorial {

PREFAB("Prefab/Varek/CommonPopup/MiniTutorialPopupParts", MiniTutorialPopupParts);

using enum MiniTutorialType;

namespace {

constexpr TextKey energyQuestion{20823}, saveEnergy{50617}, stayAsItIs{50619};

bool HasPicture(MiniTutorialType type) {
  // This is a range over the enum's order: a type placed between AprilFoolMypage and AprilFoolTips
  // loses its picture page too.
  const bool isAprilFool = type >= AprilFoolMypage && type <= AprilFoolTips;
  return !isAprilFool && type != AfterJoinGuildTutorial && type != MypageTutorial && type != EnergeSavingTutorial;
}

}  // namespace

bool MiniTutorialPopupParts::SetData(const BaseInitialData& data) {
  const auto* due = data.As<InitData>();
  // Data of another kind or a queue without lines is refused before any member or listener is
  // touched.
  if (!due || due->conversationQueue.empty()) return false;
  type = due->type;
  conversationQueue = due->conversationQueue;
  isPattern1 = HasPicture(type);
  pattern1Parts->GetObject().SetActive(isPattern1);
  pattern1Parts->tapArea->onClick.Add({this, &MiniTutorialPopupParts::OnTapPopup});
  buttonGroupParts->AButton->onClick.Add({this, &MiniTutorialPopupParts::OnButtonAClicked});
  buttonGroupParts->BButton->onClick.Add({this, &MiniTutorialPopupParts::OnButtonBClicked});
  androidBackKeyAction = {this, &MiniTutorialPopupParts::OnTapPopup};
  IEventMask::Instance()->HideLoadingCircle();
  return true;
}

void MiniTutorialPopupParts::OnStart() {
  if (!isPattern1) return Converse();
  StartTask(LoadPicture());
}

void MiniTutorialPopupParts::OnTapPopup() {
  // While a strip exists it takes the tap, and nothing below applies. Otherwise, with two lines, a
  // tap during the first completes it, the next tap starts the second, and once that is typed out
  // a further tap finishes. Untouched, the lines follow one another by themselves, but Finish
  // still waits for a tap.
  if (const auto strip = GetComponentInChildren<TutorialConversationParts>()) return strip->OnTapScreen();
  if (!isLoadExplanationImageFinished) return;
  if (playConversationCor.IsRunning()) {
    // AddBallon has already taken this line off the queue, so the next PlayBallons starts with the
    // following one. SetUI replaces the line breaks itself, so it gets the raw text.
    playConversationCor.Stop();
    speechBallon->SetUI(miniTutorialStoryMstModel->storyText);
  } else if (conversationQueue.empty()) {
    Finish();
  } else {
    playConversationCor = StartTask(PlayBallons());
  }
}

// A screen that doesn't listen would leave the player in front of the popup for good.
void MiniTutorialPopupParts::Finish() {
  // This type ends on the two answers instead of telling the screen that the conversation is over.
  // Their closesPopup is left as it was, which is true by default.
  if (type == AfterJoinGuildTutorial) return buttonGroupParts->GetObject().SetActive(true);
  const bool isHeard = type == BgmChangeTutorial
                           ? CurrentScreen::Send<IMiniTutorialBgmChangeEventHandler>(
                                 [](auto& screen) { screen.WhenBgmChangeMiniTutorialConvesationFinished(); })
                           : CurrentScreen::Send<IMiniTutorialConversationPopupEventHandler>(
                                 [](auto& screen) { screen.WhenMiniTutorialConversationFinished(); });
  if (!isHeard) CurrentScreen::HidePopup(this);
}

// --- The page with the picture

Routine MiniTutorialPopupParts::LoadPicture() {
  if (const auto picture = co_await MiniTutorialAssetLoader::LoadMinitutorialSprite(static_cast<int>(type)))
    pattern1Parts->explanationImage->SetSprite(picture);
  // This also runs when no picture came back, so a failed load leaves the image as it was but
  // still lets the guides speak. Until the flag is set, taps are ignored, because there is no
  // balloon yet that could be completed.
  pattern1Parts->loadingCircle->SetActive(false);
  isLoadExplanationImageFinished = true;
  playConversationCor = StartTask(PlayBallons());
}

Routine MiniTutorialPopupParts::PlayBallons() {
  while (!conversationQueue.empty()) {
    AddBallon();
    co_await speechBallon->PlayTheConversation(
        LocalizationManager::ReplaceLinebreaker(miniTutorialStoryMstModel->storyText));
  }
}

// Darkens the balloon before, if there is one, and makes the next line the current one. The queue
// must not be empty; PlayBallons checks that before each call.
void MiniTutorialPopupParts::AddBallon() {
  auto& page = *pattern1Parts;
  if (speechBallon) speechBallon->ToMakeViewDark();
  miniTutorialStoryMstModel = conversationQueue.front();
  conversationQueue.pop_front();
  const int speaker = miniTutorialStoryMstModel->characterType;
  // Only annki speaks from the right; any other characterType gets the left balloon.
  speechBallon = AddCopy(speaker == static_cast<int>(SpeakerType::annki) ? page.rightBallon : page.leftBallon,
                         &page.speechBallonParent->GetObject());
  speechBallon->GetObject().SetAsFirstSibling();
  page.guides->ShowSpeaker(speaker);
}

// --- The page with the strip

// Only the question about energy resumes a conversation, so only its line may stop one.
void MiniTutorialPopupParts::Converse() {
  std::vector<TutorialConversationData> lines;
  // The exchange is reached only by a row whose isStop is 1, and it clears the flag, so just the
  // first such row stops. For EnergeSavingTutorial, rows with isStop 0, 1, 1 become false, true,
  // false; for other types all become false.
  bool mayStop = type == EnergeSavingTutorial;
  for (const auto& row : conversationQueue)
    lines.push_back({.characterType = row->characterType,
                     .storyText = LocalizationManager::ReplaceLinebreaker(row->storyText),
                     .isStop = row->isStop == 1 && std::exchange(mayStop, false)});
  tutorialConversationLogic.SetConversation(lines, tutorialConversationParent->GetObject(),
                                            {this, &MiniTutorialPopupParts::Finish},
                                            {this, &MiniTutorialPopupParts::AskAboutEnergySaving});
}

void MiniTutorialPopupParts::AskAboutEnergySaving(TutorialConversationQueue rest) {
  remainConversationQueue = std::move(rest);
  buttonGroupParts->GetObject().SetActive(true);
  buttonGroupParts->SetUpButtonGroupParts(energyQuestion(), saveEnergy(), stayAsItIs(), 0, 1);
  // Neither answer may close the popup, since the lines kept in remainConversationQueue are still
  // to be played.
  buttonGroupParts->TurnoffHidePopupComponent(false, false);
}

void MiniTutorialPopupParts::OnButtonAClicked() {
  CurrentScreen::Send<IMiniTutorialAButtonEventHandler>([](auto& screen) { screen.OnMiniTutorialAButtonClicked(); });
  GoOnAfterAnswer();
}

void MiniTutorialPopupParts::OnButtonBClicked() {
  CurrentScreen::Send<IMiniTutorialBButtonEventHandler>([](auto& screen) { screen.OnMiniTutorialBButtonClicked(); });
  GoOnAfterAnswer();
}

// For other types the answer needs nothing more here: the screen has been told, and the button
// itself closes the popup if its flag says so.
void MiniTutorialPopupParts::GoOnAfterAnswer() {
  if (type != EnergeSavingTutorial) return;
  buttonGroupParts->GetObject().SetActive(false);
  // The exchange empties the member, so the same lines can't be handed over twice. No stop
  // callback goes along, only Finish for the end.
  tutorialConversationLogic.ReStartTutorialConversation(std::exchange(remainConversationQueue, {}),
                                                        {this, &MiniTutorialPopupParts::Finish});
}

}  // namespace Varek::View::Tutorial
