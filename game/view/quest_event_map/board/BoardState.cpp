/*
 * Turns a list of stages into the state of a board and fills a view from it. Of makes one status
 * per space, and the lists of open and cleared spaces drawn from these choose the party, the
 * scroll limit and the valid installations. Of does not set currentIndex, so a caller that knows
 * where the party stands has to fill it in before the setup methods pass it on.
 */
#include "game/view/quest_event_map/board/BoardState.h"

#include "common/manager/sound/SoundManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::View::QuestEventMap {

using Model::QuestOutBattle::SpaceStatusExtension;

namespace {

MapConfig::Spaces SpacesThat(bool (*are)(SpaceStatus), const std::vector<SpaceStatus>& statuses) {
  MapConfig::Spaces spaces;
  // The position in the list is the number of the space: playable, closed, playable gives 0 and 2.
  for (int space = 0; const auto status : statuses) {
    if (are(status)) spaces.push_back(space);
    space++;
  }
  return spaces;
}

}  // namespace

BoardState BoardState::Of(const Ref<MapConfig>& config,
                          const std::vector<Ptr<Model::QuestOutBattle::QuestVarekStageModel>>& stages) {
  BoardState state{.config = config};
  for (const auto& stage : stages) state.spaceStatusArray.push_back(MapUtility::ConvertToSpaceStatus(*stage));
  // Cuts or pads to the number of spaces: 5 stages on 3 spaces keep the first 3, while 2 stages
  // leave the third space with the default status.
  state.spaceStatusArray.resize(static_cast<size_t>(config->GetSpaceCount()));
  return state;
}

MapConfig::Spaces BoardState::PlayableSpaces() const {
  return SpacesThat(SpaceStatusExtension::IsPlayable, spaceStatusArray);
}
MapConfig::Spaces BoardState::ClearedSpaces() const {
  return SpacesThat(SpaceStatusExtension::IsClearedOnce, spaceStatusArray);
}

void BoardState::SetupMap(QuestEventMap2DView& view) const {
  const auto open = PlayableSpaces();
  view.SetupMapGraph(*config);
  for (int space = 0; const auto status : spaceStatusArray) view.SetupSpace(space++, status);
  // The open spaces select the members of the party, while currentIndex tells where they stand.
  view.SetupParty(config->GetCharacterPrefabListAt(open), config->GetPartyFormation(), currentIndex);
  view.SetupScroll(config->GetBackgroundImageSize(), config->GetScrollLimit(open));
}

void BoardState::SetupScenery(QuestEventMap2DView& view) const {
  const auto cleared = ClearedSpaces();
  view.SetupDecorations(config->GetDecorationParticleArray());
  view.SetupRenderSettings(config->GenerateRenderSettingsCommandSequence(currentIndex));
  std::vector<QuestEventMap2DView::InstallationSetupInfo> installations;
  // Invalid installations are passed on too, with their flag, so the list keeps the numbering of
  // the config.
  for (int i = 0; i < config->GetInstallationCount(); i++)
    installations.push_back({config->GetInstallation(i), config->IsInstallationValid(i, currentIndex, cleared),
                             config->GetInstallationPosition(i)});
  view.SetupInstallation(installations);
}

void BoardState::PlayEnvironmentSounds(QuestEventMap2DView& view) const {
  view.PlayEnvironmentSounds(config->GetEnvironmentSoundCueSequence(currentIndex));
}

// The parameters are taken by value because the routine can outlive the caller's arguments, and
// both are used again after co_await.
Routine BoardState::LoadCueSheets(std::vector<std::string> cueSheetList, Ref<SceneObject> user) {
  std::vector<std::string> files;
  // A sheet is a pair of files: one named a needs vuz/a.acb and vuz/a.awb.
  for (const auto& sheet : cueSheetList)
    for (const char* extension : {".acb", ".awb"}) files.push_back("vuz/" + sheet + extension);
  co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(files, false);
  for (const auto& sheet : cueSheetList) SoundManager::Instance()->LoadCueSheetAndManage(sheet, user);
}

}  // namespace Varek::View::QuestEventMap
