/*
 * Starts the navigators' talks for a screen and lets the screen wait for their end. Talks from the
 * master tables pass through Start, which creates the layout at once and leaves SetUp to fetch
 * voices and prefabs before the layout gets its lines. The current talk is kept in
 * navigatorTalkParts, and the waits poll its isGisinnAnnkiTalk once a frame. The talk of the first
 * download fetches its voices before its layout exists. The consent talks leave navigatorTalkParts
 * alone and count as over when their object is gone.
 */
#include "game/controller/common/NavigatorTalkControllerExtension.h"

#include "engine/core/Log.h"
#include "engine/core/Tasks.h"
#include "engine/core/scene/SceneManager.h"
#include "game/config/AppDefine.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/data/navigator_talk/NaviUserDataValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/util/Awaited.h"
#include "game/view/navigator_talk/ConsentTalks.h"
#include "game/view/navigator_talk/NavigatorTalkScript.h"

namespace Varek::Controller::Common {

using Parts = View::Common::NavigatorTalkParts;
using Script = View::NavigatorTalk::NavigatorTalkScript;
using Talks = NavigatorTalkMstModelRepository;
using Model::NavigatorTalk::NavigatorTalkLoadingValue;

namespace {

constexpr int lastVersionWithoutTrackingConsent = 13;

// Holds the tasks that wait for a talk while their screen waits below its movie.
class TaskKeeper : public Component {};

std::string_view GetPrefabName(NavigatorTalkType type) {
  switch (type) {
    case NavigatorTalkType::Ending: return "NavigatorTalkParts_Ending";
    case NavigatorTalkType::FaceDivination: return "NavigatorTalkPartsFaceDivination";
    default: return "NavigatorTalkParts2";
  }
}

// A missing talk gives no lines, so callers need only test for empty to cover both cases.
Parts::Lines LinesOf(const NavigatorTalkMstModel& talk) {
  if (!talk) return {};
  return NavigatorTalkStoryMstModelRepository::GetNavigatorTalkStoryMstModelListByNavigatorTalkMstId(
      talk->navigatorTalkMstId);
}

Routine DownloadVoices(Parts::Lines lines) {
  std::vector<std::string> files;
  for (const auto& line : lines) {
    const std::string sheet = "vuz/" + line->voiceQueueSheet;
    // Lines often share a sheet, and a sheet's two files are added together, so looking for the
    // .acb is enough. Sheets "a", "" and "a" give just vuz/a.acb and vuz/a.awb.
    if (!line->voiceQueueSheet.empty() && !std::ranges::count(files, sheet + ".acb"))
      files.insert(files.end(), {sheet + ".acb", sheet + ".awb"});
  }
  if (!files.empty()) co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(files, false);
}

// The owner is not read here: it keeps the assets alive that the reference points into, should
// SetUp end before this load does. Without a bundle or a name the slot stays null.
Routine Load(std::shared_ptr<Parts::Assets> owner, Ptr<Prefab>& asset, std::string bundle, std::string name) {
  if (!bundle.empty() && !name.empty()) asset = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(bundle, name);
}

// What a silent host holds back is left out.
Routine SetUp(Ref<Parts> parts, NavigatorTalkMstModel talk, Parts::Lines lines) {
  std::optional<EventMaskCanvasScope> mask(std::in_place, MaskType::Api);  // its circle comes when this takes long
  const auto assets = std::make_shared<Parts::Assets>();
  const auto effects = ConfigRepository::Get<Config::NavigatorTalkConfigModel>().GetEffectNavigatorTalkStoryList(
      talk->navigatorTalkMstId);
  // Each slot exists before the first load starts, because the loads keep references into this
  // vector and growing it later would leave them dangling.
  for (const auto& effect : effects) assets->effects.emplace_back(effect.navigatorTalkStoryMstId, nullptr);
  std::vector loads{parts->StartTask(DownloadVoices(lines)),
                    parts->StartTask(Load(assets, assets->background, talk->bgAssetBundleName, talk->bgResourceName)),
                    parts->StartTask(Load(assets, assets->left, talk->leftAssetBundleName, talk->leftResourceName)),
                    parts->StartTask(Load(assets, assets->right, talk->rightAssetBundleName, talk->rightResourceName))};
  for (size_t i = 0; i < effects.size(); i++)
    loads.push_back(
        parts->StartTask(Load(assets, assets->effects[i].second, effects[i].assetBundleName, effects[i].resourceName)));
  co_await Util::AtMost(10, loads);
  // Lifted here and not at the end of the routine, so that the mask is gone before the talk
  // begins.
  mask.reset();
  parts->Initialize(talk, lines, *assets);
}

}  // namespace

Ref<NavigatorTalkControllerExtension> NavigatorTalkControllerExtension::Of(Component& screen) {
  return screen.GetObject().NeedComponent<NavigatorTalkControllerExtension>();
}

Ref<Parts> NavigatorTalkControllerExtension::Create(std::string_view layout) {
  const auto object = Prefabs::Instantiate(fmt::format("Prefab/Varek/Common/{}", layout), &GetObject());
  // Detached from the screen's object, so switching that object off does not switch off the talk.
  object->SetParent(nullptr, false);
  return object->GetComponent<Parts>();
}

// --- Talks of the masters

bool NavigatorTalkControllerExtension::Initialize(NavigatorTalkType talkType, int condValue,
                                                  const std::string& bgmQsheet, const std::string& bgmQName) {
  IEventMask::Instance()->HideLoadingCircle();
  // condValue is a stage's id for the types that follow a stage, and otherwise the value stored
  // with the type.
  return Start(GetPrefabName(talkType),
               Talks::FollowsStage(talkType) ? Talks::GetNavigatorTalkMstModelListByquestStageMstId(condValue)
                                             : Talks::GetNavigatorTalkMstModelListByTypeAndValue(talkType, condValue),
               bgmQsheet, bgmQName);
}

bool NavigatorTalkControllerExtension::Initialize(const NavigatorTalkMstModel& model, const std::string& bgmQsheet,
                                                  const std::string& bgmQName) {
  // Without a model the layout doesn't matter, as Start returns before it creates one.
  return Start(GetPrefabName(model ? model.Type() : NavigatorTalkType::None), model, bgmQsheet, bgmQName);
}

bool NavigatorTalkControllerExtension::Start(std::string_view layout, const NavigatorTalkMstModel& model,
                                             const std::string& bgmQsheet, const std::string& bgmQName) {
  const auto lines = LinesOf(model);
  // Cleared even when nothing new starts: after a false return IsTalking is false, and no answer
  // of an earlier talk can be read.
  const auto former = std::exchange(navigatorTalkParts, nullptr);
  if (lines.empty()) return false;
  if (former && former->isGisinnAnnkiTalk) former->GetObject().Destroy();  // two would speak at once
  hasMovie = !Parts::MoviesAfter(model->navigatorTalkMstId).empty();
  navigatorTalkParts = Create(layout);
  // Set before anything is loaded, so that a screen which waits right after this call also waits
  // through the loading.
  navigatorTalkParts->isGisinnAnnkiTalk = true;
  navigatorTalkParts->SetReturnBgm(bgmQsheet, bgmQName);
  // The set-up is a task of the talk and not of the screen. Start returns true while it may still
  // be loading.
  navigatorTalkParts->StartTask(navigatorTalkParts->OrLeave(SetUp(navigatorTalkParts, model, lines)));
  return true;
}

Routine NavigatorTalkControllerExtension::ExecuteNaviWithOutApi(NavigatorTalkType type, int value,
                                                                Callback<> callback) {
  const auto played = NaviUserDataValue::GetNavigatorTalkUserData(type, value);
  if (played && played->isFinished) co_return;
  // The masks go even when no talk starts after all.
  IEventMask::Instance()->HideAllMasks();
  if (!Initialize(type, value)) co_return;
  // Recorded at the start and not at the end, so a talk that is broken off counts as played too.
  NaviUserDataValue::SetValue(type, value, true);
  if (callback) callback();
}

bool NavigatorTalkControllerExtension::IsTalking() const {
  return navigatorTalkParts && navigatorTalkParts->isGisinnAnnkiTalk;
}

Routine NavigatorTalkControllerExtension::WaitEndNavigatorTalk(Callback<> callback) {
  // This must come before the first wait. The keeper is an object apart from the screen's, which
  // stays active when the screen's is switched off.
  if (IsTalking() && hasMovie) Tasks::HandOverCurrent(Keeper());
  while (IsTalking()) co_await NextFrame();
  if (callback) callback();
}

Component& NavigatorTalkControllerExtension::Keeper() {
  if (!keeper) {
    const auto root = SceneObject::Create("NavigatorTalkWaiters", &GetObject());
    root->SetParent(nullptr, false);
    keeper = root->AddComponent<TaskKeeper>();
  }
  return *keeper;
}

RoutineOf<FaqAnswerType> NavigatorTalkControllerExtension::WaitEndNavigatorTalkAnswer() {
  co_await WaitEndNavigatorTalk();
  // Read as soon as the talk has ended, while its object may still be there. Once that is gone the
  // answer is None.
  co_return navigatorTalkParts ? navigatorTalkParts->LastAnswer() : FaqAnswerType::None;
}

void NavigatorTalkControllerExtension::SetNavigatorTalkActive(bool active) {
  if (navigatorTalkParts) navigatorTalkParts->SetShown(active);
}

// --- Talks of the first run

Routine NavigatorTalkControllerExtension::Initialize() {
  const auto find = [](NavigatorTalkLoadingValue value) {
    return Talks::GetNavigatorTalkMstModelListByTypeAndValue(NavigatorTalkType::Loading, static_cast<int>(value));
  };
  const auto before = find(NavigatorTalkLoadingValue::Before), after = find(NavigatorTalkLoadingValue::After);
  const Parts::LoadingTalk talk{before, after, LinesOf(before), LinesOf(find(NavigatorTalkLoadingValue::Loop)),
                                LinesOf(after)};
  navigatorTalkParts = nullptr;
  // The talk needs all three parts. If one has no lines, navigatorTalkParts stays null and
  // FinishLoading later does nothing.
  if (talk.before.empty() || talk.loop.empty() || talk.after.empty()) co_return;
  auto all = talk.before;
  for (const auto* lines : {&talk.loop, &talk.after}) all.insert(all.end(), lines->begin(), lines->end());
  // Fetched for all parts in advance and, unlike in SetUp, awaited without a limit; the layout
  // appears only afterwards.
  co_await DownloadVoices(all);
  navigatorTalkParts = Create(GetPrefabName(NavigatorTalkType::Loading));
  navigatorTalkParts->Initialize(talk);
}

void NavigatorTalkControllerExtension::FinishLoading() {
  if (navigatorTalkParts) navigatorTalkParts->FinishLoading();
}

void NavigatorTalkControllerExtension::Initialize(const std::vector<NavigatorTalkData>& navigatorTalkDataList,
                                                  bool isSpecialAppear) {
  navigatorTalkParts = Create("NavigatorTalkParts");
  navigatorTalkParts->GetComponent<Script>()->Initialize(navigatorTalkDataList, isSpecialAppear);
}

void NavigatorTalkControllerExtension::ResumeTalk() {
  // Only layouts that carry a Script can resume, so for others this does nothing.
  if (const auto script = navigatorTalkParts ? navigatorTalkParts->GetComponent<Script>() : nullptr) script->Resume();
}

// Both back key handlers use this test, one needing true and the other false, so at most one of
// them shows the message for the same state.
static bool CanBeCutShort(const Ref<Parts>& talk) {
  return talk && talk->IsFinishLoading() &&
         (talk->IsActiveNavigatorTalkSkipButton() || talk->IsActiveNavigatorTalkNextButton());
}

void NavigatorTalkControllerExtension::OnSkipBackkey() {
  if (CanBeCutShort(navigatorTalkParts)) BaseController::Instance()->ShowPopupWithAndroidBackkeyDisabled({});
}

// A second call would close the message of the first again.
void NavigatorTalkControllerExtension::OnFaqAnswerABackkey() {
  if (navigatorTalkParts && navigatorTalkParts->IsActiveAnswer1BalloonView() && !CanBeCutShort(navigatorTalkParts))
    BaseController::Instance()->ShowPopupWithAndroidBackkeyDisabled({});
}

// --- Talks that ask for consent

void NavigatorTalkControllerExtension::InitializePushNotification(Callback<> onFinished) {
  StartTask(AskForConsent("NavigatorTalkPartsPushNotification", std::move(onFinished)));
}

void NavigatorTalkControllerExtension::InitializeIDFA(Callback<> onFinished) {
  // The last version without the question is included: on 13 onFinished runs at once, inside this
  // call, while on 14 it runs after the talk.
  if (Config::AppDefine::GetMajoriOSVersion() > lastVersionWithoutTrackingConsent)
    StartTask(AskForConsent("NavigatorTalkPartsIDFA", std::move(onFinished)));
  else if (onFinished)
    onFinished();
}

Routine NavigatorTalkControllerExtension::AskForConsent(std::string layout, Callback<> onFinished) {
  IEventMask::Instance()->HideAllMasks();
  IEventMask::Instance()->HideLoadingCircle();
  const auto talk = Create(layout)->GetComponent<View::NavigatorTalk::NavigatorTalkPartsIDFAandPushBase>();
  talk->Initialize();
  talk->StartTask(talk->StartNavi());
  // The reference turns null when the talk's object is destroyed, whatever the player chose. The
  // callback is therefore not told the answer.
  co_await Until([&] { return !talk; });
  if (onFinished) onFinished();
}

}  // namespace Varek::Controller::Common
