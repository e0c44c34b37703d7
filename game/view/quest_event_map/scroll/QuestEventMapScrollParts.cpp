/*
 * Drives the pieces of a scroll map: stage markers with the dots that lead to them, figures of the
 * party and small effects. A marker needs Initialize first, since its later steps read the stage
 * model. Preparation sets the look at rest, in which a new stage is dark and a new figure away;
 * the matching action then plays the appearance. Figures get their data before they are placed, as
 * their position follows from it.
 */
#include "game/view/quest_event_map/scroll/QuestEventMapScrollParts.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"
#include "game/view/common/Copies.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollSoundManager.h"

namespace Varek::View::QuestEventMap {

using SeType = QuestEventMapScrollSoundManager::SeType;

namespace {

// From a marker to the feet of who stands there, and further for who still waits before the first marker.
constexpr float unit = 9;
// That makes 36 upwards for everyone and 67.5 to the left for those who wait.
constexpr Vector2 characterOffsetY{0, 4 * unit}, characterOffsetX{-7.5f * unit, 0};

void Show(const Ref<Image>& image, bool isShown) { image->GetObject().SetActive(isShown); }

template <class List>
const std::string& At(const List& list, int index) {
  // An index that is too large is logged and gets the last entry: with 3 entries, 5 becomes 2. The
  // list needs at least one entry.
  if (index >= std::ssize(list)) Log::Error("不正なCharacterIndexです。\ncharacterIndex:{}", index);
  return list.at(std::min(static_cast<size_t>(index), list.size() - 1));
}

}  // namespace

// --- Buttons

void QuestEventMapScrollSelectStageButton::SetData(const QuestVarekStageModel& stage) {
  questStageMstId = stage.questStageMstModel->questStageMstId;
  stageStatus = stage.questVarekStageDataModel.StageStatus();
  isOpen = stage.CanPlayStage();
  reasonMessage = stage.questInPossibleStageModel->Message();
}

void QuestEventMapScrollChangeInformationButton::Show(InformationViewType type) {
  // The number of the type is the index, so the sprites have to be in the order of
  // InformationViewType.
  informationButtonImage->SetSprite(SpriteSource::Find(informationSprites->at(static_cast<size_t>(type))));
}

// --- The way

void QuestEventMapScrollSelectRouteParts::SetEnable(bool enable, bool isNew) {
  Show(onImageObject, enable);
  Show(offImageObject, !enable);
  if (isNew) PlaceShown(newEffectObject, GetObject());
}

void QuestEventMapScrollSelectStageEffectParts::SetStageParticle(bool canPlayStage) const {
  for (const auto& particles : stageParticleList) particles->GetObject().SetActive(canPlayStage);
}

// --- Stages

void QuestEventMapScrollSelectStageParts::Initialize(Ptr<QuestVarekStageModel> stage,
                                                     std::optional<RoutePoints> routePoints) {
  questVarekStageModel = std::move(stage);
  routePointObjectList = std::move(routePoints);
  questSelectStageButton->SetData(*questVarekStageModel);
}

void QuestEventMapScrollSelectStageParts::SetLit(bool isLit) {
  Show(onImage, isLit);
  Show(offImage, !isLit);
}

void QuestEventMapScrollSelectStageParts::PreparationNewEffectStage(bool isNew) {
  isNewEffectFlag = isNew;
  const bool isLit = !isNew && questVarekStageModel->CanPlayStage();
  SetLit(isLit);
  // A stage without route points counts as one with an empty list, so the loop does nothing.
  for (const auto& dot : routePointObjectList.value_or(RoutePoints())) dot->SetEnable(isLit, false);
  if (isLit && !questVarekStageModel->questVarekStageDataModel.hasGotFirstReward)
    AddCopy(effectNewStageLoop, &GetObject());
  SetMissionStar();
}

void QuestEventMapScrollSelectStageParts::SetMissionStar() {
  const auto& progress = questVarekStageModel->questVarekStageDataModel;
  size_t cleared = 0;
  for (int mission = 0; mission < std::ssize(missionStarObjectList); mission++)
    if (progress.IsClearByMissionNum(mission)) cleared++;
  // Stars are filled by count, not by mission: if missions 0 and 2 of three are cleared, stars 0
  // and 1 are shown.
  for (size_t i = 0; i < missionStarObjectList.size(); i++) Show(missionStarObjectList[i], i < cleared);

  const bool canPlay = questVarekStageModel->CanPlayStage();
  // A playable stage whose first reward is still open gets no star effect. Zero has to be turned
  // away too, because the index below is the count minus one.
  if ((canPlay && !progress.hasGotFirstReward) || cleared == 0 || effectObjectList.empty()) return;
  // More stars than effects use the last effect: 3 cleared missions with 2 effects give index 1.
  AddCopy(effectObjectList[std::min(cleared, effectObjectList.size()) - 1], &GetObject())->SetStageParticle(canPlay);
}

Routine QuestEventMapScrollSelectStageParts::ActionNewEffectStage() {
  for (const auto& dot : routePointObjectList.value_or(RoutePoints())) {
    dot->SetEnable(true, true);
    QuestEventMapScrollSoundManager::PlaySE(SeType::NewStageRoute);
    co_await Seconds(RoutePointWaitTime);
  }
  SetLit(true);
  SetMissionStar();
  const auto first = AddCopy(effectNewStageFirst, &GetObject());
  QuestEventMapScrollSoundManager::PlaySE(SeType::NewStageQuest);
  // GlowOnAfter takes an effect that is not playing for one that has ended, so the first effect
  // gets a frame to start.
  co_await NextFrame();
  // Not awaited: whoever waits for this routine goes on while the first effect still plays.
  StartTask(GlowOnAfter(first));
}

Routine QuestEventMapScrollSelectStageParts::GlowOnAfter(Ref<Particles> first) {
  // An effect that has been destroyed in the meantime counts as ended, so the loop follows in that
  // case, too.
  co_await Until([first] { return !first || !first->IsPlaying(); });
  AddCopy(effectNewStageLoop, &GetObject());
}

void QuestEventMapScrollSelectStageParts::ChangeInformationText(InformationViewType type) {
  const auto& progress = questVarekStageModel->questVarekStageDataModel;
  const auto show = [this](const std::string& title, int part, int whole) {
    informationTitleText->SetText(title);
    informationCountText->SetText(fmt::format("{}/{}", part, whole));
  };
  switch (type) {
    case InformationViewType::JoinInformation:
      // The count is capped at the number of rewards: 7 clears with 5 rewards read 5/5.
      show(LocalizationManager::Localize(51549, "参加報酬："), std::min(progress.clearCount, progress.stampRewardNum),
           progress.stampRewardNum);
      break;
    case InformationViewType::MissionInformation:
      show(LocalizationManager::Localize(51548, "ミッション："), progress.GetQuestMissionClearCount(),
           progress.GetQuestMissionListCount());
      break;
    case InformationViewType::None: break;
    // Returns before the visibility is set, so an unknown type leaves the texts as they were.
    default: return Log::Error("不正なInformationViewTypeです。\nInformationViewType:{}", static_cast<int>(type));
  }
  const bool isShown = type != InformationViewType::None;
  Show(informationTextParent, isShown);
  for (const auto& text : {Ref<Text>(informationTitleText), Ref<Text>(informationCountText)})
    text->GetObject().SetActive(isShown);
}

// --- The party

void QuestEventMapScrollCharacterParts::SetData(QuestLevelType level, int index, int place, bool isEmpty) {
  characterIndex = index;
  routeIndex = place;
  SetImage(level, isEmpty);
}

void QuestEventMapScrollCharacterParts::SetImage(QuestLevelType level, bool isEmpty) {
  const bool isHard = level == QuestLevelType::Hard;
  // An unknown level is logged and then gets the normal figures.
  if (!isHard && level != QuestLevelType::Normal)
    Log::Error("不正なQuestLevelTypeです。\nQuestLevelType:{}", static_cast<int>(level));
  const auto& figures = isHard ? hardCharacterList.Get() : normalCharacterList.Get();
  // For an empty place the index is not looked up, so it need not fit the list.
  characterImage->SetSprite(SpriteSource::Find(isEmpty ? noCharacterSprite.Get() : At(figures, characterIndex)));
}

void QuestEventMapScrollCharacterParts::SetDisplayData(const std::vector<Vector2>& places,
                                                       const QuestEventMapScrollCharacterParts& first) {
  auto& transform = GetObject().GetTransform();
  const bool isOnMap = routeIndex >= 0;
  // A negative routeIndex stands for waiting before the first marker and borrows that marker's
  // place. With the marker at (100, 50), the figure stands at (32.5, 86); with routeIndex 0 it
  // stands at (100, 86).
  const Vector2 place = places.at(static_cast<size_t>(std::max(routeIndex, 0)));
  transform.SetAnchoredPosition(place + characterOffsetY + (isOnMap ? Vector2() : characterOffsetX));
  // They look where the way leads.
  const auto next = static_cast<size_t>(routeIndex + 1);
  // Mirrored only if the next marker lies further left. Figures on the last marker or still
  // waiting are not mirrored.
  transform.SetMirrored(isOnMap && next < places.size() && place.x > places[next].x);
  // A figure higher up than the first one is moved to the front of the sibling order, so that it
  // is drawn behind. The first figure must already be placed, since its current position is
  // compared.
  const bool isBehind = transform.AnchoredPosition().y > first.GetObject().GetTransform().AnchoredPosition().y;
  if (characterIndex != 0 && isBehind) GetObject().SetAsFirstSibling();
}

void QuestEventMapScrollCharacterParts::PreparationNewEffectCharacter(bool isNew) {
  isNewEffectFlag = isNew;
  characterAnimator->Play(isNew ? "Away" : "Appeared");
}

Routine QuestEventMapScrollCharacterParts::ActionNewEffectCharacter() {
  // Only figures that were prepared as new appear; for the others the routine ends at once.
  if (!isNewEffectFlag) co_return;
  PlaceShown(appearEffectObject, GetObject());
  QuestEventMapScrollSoundManager::PlaySE(SeType::CharacterAppear);
  co_await MapUtility::PlayAnimatorAnimation(characterAnimator, "Appear", false);
}

void QuestEventMapScrollCharacterParts::ActionDefaultMove() {
  // Odd and even indexes get different states, so neighbours do not move alike.
  characterAnimator->Play(characterIndex % 2 == 1 ? "Down" : "Up");
}

// --- Effects

Routine QuestEventMapScrollFadeInParts::StartFadeIn() {
  fadeInTargetImage->GetObject().SetActive(true);
  // FadeTime is the step in alpha and WaitTime the pause after each step. A step of 0.25 would
  // show 0, 0.25, 0.5 and 0.75; the loop ends before 1, which is why full alpha is set after it.
  for (float alpha = 0; alpha < 1; alpha += FadeTime) {
    fadeInTargetImage->SetAlpha(alpha);
    co_await Seconds(WaitTime);
  }
  fadeInTargetImage->SetAlpha(1);
}

bool QuestEventMapScrollEffectCallback::IsAlive() const {
  return parentParticle->IsPlaying() || delayTargetParticle->IsPlaying();
}

void QuestEventMapScrollEffectCallback::SetCallback(Callback<> callback) {
  const auto& data = delayTargetParticle->Data();
  // The callback is timed to the first burst of the delayed particles; without data or bursts the
  // delay is 0.
  const double delay = data && !data->bursts.empty() ? data->bursts.front().time : 0;
  Invoke("Callback", delay, callback);
}

}  // namespace Varek::View::QuestEventMap
