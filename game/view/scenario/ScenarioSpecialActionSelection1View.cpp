/*
 * Shows a series of still pictures with a voice for one of four special actions, looked up in a
 * table when the view is built. OnLoad records the action as read and loads the stills. The first
 * OnPlayAtSkip starts the animation and the voice, and a later one may end them early. Either that
 * tap or the end of the animation sets the shared isFinished flag, without which OnEnd does
 * nothing.
 */
#include "game/view/scenario/ScenarioSpecialActionSelection1View.h"

#include "common/asset_bundles/AssetLoader.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/data/scenario/ScenarioSpecialActionReadValue.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/util/Awaited.h"

namespace Varek::View::Scenario {

static constexpr ScenarioSpecialActionSelection1View::SelectionViewInfo ViewInfoDic[] = {
    {SpecialAction::Selection_1, 4, "scenario_still_bg/", "ScenarioStillBg", "cv_quest_story_216",
     "cv_quest_story_216@scenario_Varek_03_10_01"},
    {SpecialAction::Selection_2, 5, "scenario_still2_bg/", "ScenarioStill2Bg", "cv_quest_story_225",
     "cv_quest_story_225@scenario_Mermaid_03_10_01"},
    {SpecialAction::Selection_3, 5, "scenario_still3_bg/", "ScenarioStill3Bg", "cv_quest_story_232",
     "cv_quest_story_232@scenario_Nutcracker_03_10_01"},
    {SpecialAction::Selection_4, 5, "scenario_still4_bg/", "ScenarioStill4Bg", "cv_quest_story_221",
     "cv_quest_story_221@scenario_Varek_04_10_01"}};

static Routine LoadStill(Ref<ScenarioStillAnimAssistance> scenarioStillAnim,
                         const ScenarioSpecialActionSelection1View::SelectionViewInfo& info, int number) {
  // Numbers are padded to three digits, so still 1 of Selection_1 is ScenarioStillBg001Custom in
  // scenario_still_bg/001.
  const auto bundle = fmt::format("{}{:03}", info.assetBundleNamePrefix, number);
  const auto resource = fmt::format("{}{:03}Custom", info.resourceNamePrefix, number);
  if (const auto still = co_await AssetLoader::Whole(VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, resource))) {
    // The names count from 1, the slots of the animation from 0. A still that fails to load is
    // only logged, and the others go on.
    scenarioStillAnim->SetscenarioStillBg(number - 1, still);
  } else {
    Log::Error("asset not found. assetBundleName={}, resourceName={}", bundle, resource);
  }
}

static const ScenarioSpecialActionSelection1View::SelectionViewInfo& InfoOf(SpecialAction action) {
  for (const auto& info : ViewInfoDic)
    if (info.action == action) return info;
  throw std::out_of_range(fmt::format("{} に対応する画像、音声情報がありません。", NameOf(action)));
}

// InfoOf reads the member and not the parameter, which has been moved from, so initData must stay
// declared before viewInfo.
ScenarioSpecialActionSelection1View::ScenarioSpecialActionSelection1View(InitData data)
    : initData(std::move(data)), viewInfo(InfoOf(initData.specialActionType)) {}

void ScenarioSpecialActionSelection1View::MarkAsRead() {
  auto read = StoredValueBase::GetValue<Data::Scenario::ScenarioSpecialActionReadValue>();
  const int id = static_cast<int>(initData.specialActionType);
  // Looked up before the id is added, so isRead tells of earlier showings only and the first one
  // can't be cut short.
  isRead = std::ranges::count(read.readSpecialActionIdList, id) > 0;
  if (isRead) return;
  read.readSpecialActionIdList.push_back(id);
  StoredValueBase::SetValue(read);
}

Routine ScenarioSpecialActionSelection1View::OnLoad() {
  MarkAsRead();
  initData.scenarioStillAnim->Initialize(
      initData.wordContainer, initData.baseTextContainer, initData.fireEffect,
      [] { SoundManager::Instance()->StopBgmAll(); }, initData.specialActionType);
  std::vector<TaskHandle> stills;
  // Every load is started before the wait below, so they run side by side.
  for (int number = 1; number <= viewInfo.loadStillCount; number++)
    stills.push_back(initData.scenarioStillAnim->StartTask(LoadStill(initData.scenarioStillAnim, viewInfo, number)));
  co_await Util::InTime(std::move(stills));
}

void ScenarioSpecialActionSelection1View::OnPlayAtSkip() {
  // The first call starts the show. Later ones only touch the flag, and the |= keeps it set if the
  // animation has already ended.
  if (std::exchange(isPlaying, true)) {
    *isFinished |= isRead;
    return;
  }
  initData.onPlay();
  initData.scenarioStillAnim->Play([isFinished = isFinished] { *isFinished = true; });
  SoundManager::Instance()->LoadCueSheet(viewInfo.cueSheetName);
  SoundManager::Instance()->Play(viewInfo.cueSheetName, viewInfo.cueName);
}

void ScenarioSpecialActionSelection1View::OnEnd() {
  if (!*isFinished) return;
  initData.scenarioStillAnim->Close();
  initData.onFinishToNextScenario();
}

}  // namespace Varek::View::Scenario
