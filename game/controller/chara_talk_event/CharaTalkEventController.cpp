/*
 * Plays a scripted talk from a sorted list of rows. Initialise loads pictures, scenery and sounds,
 * then shows row 0. From there taps come in through MoveNext, answers through
 * OnClickSelectCommandButton and finished effects through MoveNextAfter, and all three move on by
 * calling SetTalkEventParts. currentIndex is the shared position, while rowLedByEffect and
 * isShowEff decide what a tap may do in the meantime. Running past the last row leaves the scene.
 */
#include "game/controller/chara_talk_event/CharaTalkEventController.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "game/asset_bundle/user_title/UserTitleAssetLoader.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventSelectInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Controller::CharaTalkEvent {

SCENE("CharaTalkEvent", CharaTalkEventController);

namespace {

constexpr float shakeTime = 1, shakeStrength = 10;

// The player's answer, as the log shows it.
TalkEventStoryMstModel MakeCommandDummyStoryMstModel(const std::string& text) {
  constexpr int player = static_cast<int>(CharaTalkEventDefineClass::CharaType::User);
  return TalkEventStoryMstModel(MakePtr<Data::Mst::TalkEventStoryMstRecord>(
      Data::Mst::TalkEventStoryMstRecord{.characterUniqueId = player, .speakCharaId = player, .text = text}));
}

}  // namespace

void CharaTalkEventController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) initData = *initial;
}

Routine CharaTalkEventController::Initialise() {
  IEventMask::Instance()->Show(MaskType::Transition);
  auto& rows = talkEventStoryMstModelList;
  rows = TalkEventStoryMstModelRepository::GetTalkEventStoryMstModelListByCharaUniqueIdAndLevel(initData.uniqueCharaId,
                                                                                                initData.level);
  // Jumps use a talk number minus one as an index into this list, so the order must follow talkNo,
  // and the numbers must run from 1 without gaps for a jump to land on its row.
  std::ranges::stable_sort(rows, {}, [](const auto& row) { return row->talkNo; });
  // The four loads are started before the first wait, so they overlap instead of queueing behind
  // one another.
  const TaskHandle loads[] = {
      StartTask(spriteManager.Load(*this, rows)), StartTask(LoadScenery(bgImage, Define::otherResourceNameBg)),
      StartTask(LoadScenery(tableImage, Define::otherResourceNameTable)), StartTask(soundManager.Init(rows))};
  for (const auto& load : loads) co_await load;
  soundManager.PlayBgm();
  if (initData.userTitleMstId > 0) co_await LoadTitle();

  logWindow->SetLogIconDictionary(spriteManager.GetCharaLogIconSprite());
  loadingParts->GetObject().SetActive(false);
  IEventMask::Instance()->Hide(MaskType::Transition);
  // Needs the sprites, so it comes after the loads. Other characters leave the brother's view
  // untouched.
  if (Define::IsZerava(initData.uniqueCharaId))
    zeravaBroObj->InitializeZeravaBro(spriteManager.GetCharaImageSprite(Define::zeravaBroResourceName));
  // currentIndex is still -1 here, so the maximum of 0 and -1 + 1 gives row 0.
  SetTalkEventParts(0);
}

Routine CharaTalkEventController::LoadScenery(Ref<Image> image, const char* name) {
  image->SetSprite(co_await CharaTalkEventSpriteManager::LoadOtherSprite(Define::otherAssetbundleName, name));
  // An image without a sprite is switched off rather than drawn blank.
  image->SetEnabled(image->Sprite() != nullptr);
}

Routine CharaTalkEventController::LoadTitle() {
  const auto plate = co_await UserTitleAssetLoader::LoadUserTitleSprite(
      Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(initData.userTitleMstId));
  getTitleEff->titleImage->SetSprite(plate);
  getTitleEff->titleImage->SetEnabled(plate != nullptr);
  // A character without an entry in titleText keeps the text that the view already has.
  for (const auto& [character, text] : Define::titleText)
    if (character == initData.uniqueCharaId) getTitleEff->getTitleText->SetText(LocalizationManager::Localize(text));
}

// --- Rows

// A jump that doesn't lead forward goes to the following row, so that every talk ends.
void CharaTalkEventController::SetTalkEventParts(int index) {
  // From row 4, a target of 7 gives 7, but a target of 2 gives 5.
  currentIndex = std::max(index, currentIndex + 1);
  // An empty list ends here at once, since 0 is not below its size of 0.
  if (currentIndex >= std::ssize(talkEventStoryMstModelList)) return ExitScene();
  const auto row = currentData = talkEventStoryMstModelList[static_cast<size_t>(currentIndex)];
  charaTalkEventStoryPartsView->SetTalkEventStoryParts(row,
                                                       View::CharaTalkEvent::GetCharaNameSpriteById(row->speakCharaId));
  charaObj->SetEmotionMangaicon(row->emotionNo, row->reactionNo, row->speed, row->charaStartPosId, row->charaEndPosId,
                                spriteManager.GetCharaImageSprite(row->resourceName));
  // The effect starts before the log and the choice of this row are set up, so it must not lead on
  // within this call. MoveNextAfter waits a frame for that reason.
  SetEffect(row);
  SetObjectMotion(Define::ReactionType(row->reactionNo));
  soundManager.PlayStorySound(row, true);
  if (!row->text.empty()) logWindow->AddLog(row);
  selectCommandView->GetObject().SetActive(row->isSelection);
  if (row->isSelection)
    selectCommandView->SetCommandText(row->choice1, row->choice2, row->nextTalkNo1, row->nextTalkNo2);
}

int CharaTalkEventController::CheckNextIndex() const {
  // Talk numbers count from 1 and indexes from 0, so a nextTalkNo1 of 6 leads to index 5. Zero or
  // less means the following row.
  return currentData->nextTalkNo1 > 0 ? currentData->nextTalkNo1 - 1 : currentIndex + 1;
}

void CharaTalkEventController::OnClickMoveNextButton() {
  // A tap that ends a waiting effect is used up here, and the effect's routine then leads on.
  // Without currentData there is no row to leave, as before the start or after ExitScene.
  if (std::exchange(isShowEff, false) || !currentData) return;
  // While an effect leads this row on, a tap may only finish the text.
  if (rowLedByEffect == currentIndex)
    charaTalkEventStoryPartsView->FlushPlayingTextIfNeed();
  else
    MoveNext();
}

void CharaTalkEventController::MoveNext() {
  // The first tap completes a line that is still being written, and only the next one moves on.
  if (charaTalkEventStoryPartsView->IsPlayingText()) return charaTalkEventStoryPartsView->FlushPlayingTextIfNeed();
  // An open choice holds the row until it is answered.
  if (!IsAsking()) SetTalkEventParts(CheckNextIndex());
}

// After an answer that doesn't lead forward the row stays, and the next tap leads on.
void CharaTalkEventController::OnClickSelectCommandButton(int id, int nextIndex) {
  // The panel is hidden on the first answer, so a second press finds IsAsking false and is
  // dropped.
  if (!currentData || !IsAsking()) return;
  // Any id other than select1 counts as the second choice.
  const bool isFirst = Define::SelectionType(id) == Define::SelectionType::select1;
  logWindow->AddLog(MakeCommandDummyStoryMstModel(isFirst ? currentData->choice1 : currentData->choice2));
  selectCommandView->GetObject().SetActive(false);
  charaTalkEventStoryPartsView->FlushPlayingTextIfNeed();
  // nextIndex is a talk number counted from 1. On index 3, a value of 6 jumps to index 5, while 4
  // points at index 3 itself and stays.
  if (nextIndex - 1 > currentIndex) SetTalkEventParts(nextIndex - 1);
}

void CharaTalkEventController::SetObjectMotion(Define::ReactionType reaction) {
  using enum Define::ReactionType;
  // Relies on the order of the enumerators: between ZoomInMax and ZoomOutMax the table shows from
  // ZoomNormal upwards. Reactions outside that range leave it as it is.
  if (reaction >= ZoomInMax && reaction <= ZoomOutMax) tableImage->GetObject().SetActive(reaction >= ZoomNormal);
}

void CharaTalkEventController::ShowLog(bool isShown) {
  if (currentIndex < 0) return;
  logWindow->SetVisible(isShown);
  logButtonObj->GetObject().SetActive(!isShown);
}

void CharaTalkEventController::ExitScene() {
  // Cleared first, so that taps and answers find no row while the scene changes.
  currentData = {};
  for (const auto* part :
       std::initializer_list<Component*>{bgImage.Get(), tableImage.Get(), charaObj.Get(), zeravaBroObj.Get()})
    part->GetObject().SetActive(false);
  DoNotAddQueueDataTransitionSceneStart(SceneType::CharaTalkEventSelect,
                                        CharaTalkEventSelectInitialData{initData.horizonIndex});
}

// --- Effects

void CharaTalkEventController::SetEffect(const TalkEventStoryMstModel& row) {
  using enum Define::EffectType;
  using Reaction = Define::ReactionType;
  const float duration = Define::DurationOf(row->speed);
  const auto moveBrother = [&](Reaction reaction) {
    zeravaBroObj->SetEmotionMangaicon(0, static_cast<int>(reaction), row->speed, 0, 0, nullptr);
  };
  // Effects passed to LeadOnAfter end the row by themselves. The others only start something, and
  // the row waits for the player.
  switch (Define::EffectType(row->effectNo)) {
    case WhiteFadeIn: return FadeIn(Color::White(), duration);
    case WhiteFadeOut: HideWords(); return LeadOnAfter(FadeOut(Color::White(), duration));
    case BlackFadeIn: return FadeIn(Color::Black(), duration);
    case BlackFadeOut: return LeadOnAfter(FadeOut(Color::Black(), duration));
    case Shake:
      Tween::Kill(charaTalkEventStoryPartsView, true);
      Tween::Shake(charaTalkEventStoryPartsView, shakeStrength, shakeTime);
      break;
    case Positive: return LeadOnAfter(WaitEmotionEff(positiveEff, duration));
    case Negative: return LeadOnAfter(WaitEmotionEff(negativeEff, duration));
    case Clear: return LeadOnAfter(WaitSpecialEff(clearEff, duration));
    case GetTitle:
      // Without a title to give, the routine is empty and the row leads on without showing the
      // effect.
      return LeadOnAfter(initData.userTitleMstId < 1 ? Routine() : WaitSpecialEff(&getTitleEff->GetObject(), duration));
    case ZeravaBro_FadeIn: return moveBrother(Reaction::FadeIn);
    case ZeravaBro_MoveRight: return zeravaBroObj->MoveToRightOutScreen(duration);
    case ZeravaBro_ZoomMax: return moveBrother(Reaction::ZoomInMax);
    case ZeravaBro_ZoomNormal: return moveBrother(Reaction::ZoomNormal);
  }
}

void CharaTalkEventController::LeadOnAfter(Routine effect) {
  // Marked before the task starts, so that no tap can leave the row in between.
  rowLedByEffect = currentIndex;
  StartTask(MoveNextAfter(std::move(effect)));
}

// When the effect is over, MoveNext obeys the same rules as for a tap: text still being written is
// only completed, and an open choice still waits for its answer.
Routine CharaTalkEventController::MoveNextAfter(Routine effect) {
  const int row = currentIndex;
  co_await effect;
  co_await NextFrame();
  if (currentIndex != row) co_return;  // by a choice
  // Cleared only if the row is still the same, because a later row may have set its own mark. It
  // comes before MoveNext, since the next row may set it again.
  rowLedByEffect = -1;
  MoveNext();
}

// A later fade takes the picture over.
void CharaTalkEventController::FadeIn(Color color, float duration) {
  Tween::Kill(fadeImage);
  fadeImage->GetObject().SetActive(true);
  fadeImage->SetColor(color);
  // The coloured picture itself fades away here and uncovers the scene, after which it is switched
  // off.
  Tween::Fade(fadeImage, 0, duration).OnComplete([this] {
    fadeImage->GetObject().SetActive(false);
    logButtonObj->GetObject().SetActive(true);
  });
}

Routine CharaTalkEventController::FadeOut(Color color, float duration) {
  Tween::Kill(fadeImage);
  fadeImage->GetObject().SetActive(true);
  // Starts fully transparent whatever alpha the colour has. The picture stays opaque at the end,
  // covering the scene until a later fade clears it.
  fadeImage->SetColor({color.r, color.g, color.b, 0});
  co_await Tween::Fade(fadeImage, 1, duration);
}

Routine CharaTalkEventController::WaitEmotionEff(Ref<SceneObject> obj, float duration) {
  HideWords();
  obj->SetActive(true);
  co_await Seconds(duration);
  obj->SetActive(false);
  logButtonObj->GetObject().SetActive(true);
}

Routine CharaTalkEventController::WaitSpecialEff(Ref<SceneObject> obj, float duration) {
  obj->SetActive(true);
  // The duration is the least time the effect shows. Until isShowEff is set, a tap cannot close
  // it.
  co_await Seconds(duration);
  touchEff->SetActive(true);
  isShowEff = true;
  // OnClickMoveNextButton clears the flag.
  co_await Until([this] { return !isShowEff; });
  obj->SetActive(false);
  touchEff->SetActive(false);
}

// A line that nobody sees is not waited for.
void CharaTalkEventController::HideWords() {
  // Otherwise MoveNext would find the hidden text still playing and merely finish it, and the row
  // would not lead on.
  charaTalkEventStoryPartsView->FlushPlayingTextIfNeed();
  charaTalkEventStoryPartsView->GetObject().SetActive(false);
  logButtonObj->GetObject().SetActive(false);
}

}  // namespace Varek::Controller::CharaTalkEvent
