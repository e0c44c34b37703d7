/*
 * Collects the movie files that belong to an area and its stages and downloads them unless the
 * area is already marked as done. A mark is set after a download without errors, so a failed one
 * is tried again at the next call.
 */
#include "game/controller/quest_out_battle/AreaMovies.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Controller::QuestOutBattle {

using Stages = std::vector<Ptr<Model::QuestOutBattle::QuestVarekStageModel>>;

static std::vector<std::string> MovieFilesOf(int questAreaMstId, const Stages& stages) {
  using enum MovieResourceType;
  const auto movies = Model::Mst::MovieResourceMstModelRepository::GetAll();
  std::vector<std::string> files;
  const auto add = [&](const auto& movie) {
    files.push_back("vuz/" + MovieResourceManager::GetResourceName(movie) + ".zid");
  };
  const auto banner = std::ranges::find_if(movies, [&](const auto& movie) {
    return MovieResourceType(movie->type) == tapQuestBanner && movie->value == questAreaMstId;
  });
  if (banner != movies.end()) add(*banner);
  for (const auto& stage : stages)
    for (const auto& movie : movies) {
      const auto type = MovieResourceType(movie->type);
      // This relies on the story types standing next to each other in the enum, with both ends
      // included.
      const bool isOfStory = type >= beforeQuestStartPoem && type <= beforeQuestEndScenario;
      if (isOfStory && movie->value == stage->questStageMstModel->questStageMstId) add(movie);
    }
  return files;
}

Routine AreaMovies::Download(int questAreaMstId, Stages stages) {
  Log::Debug("ダウンロードするquestAreaMstId={}", questAreaMstId);
  const auto files = MovieFilesOf(questAreaMstId, stages);
  if (files.empty() || MovieResourceManager::IsDownloaded(questAreaMstId)) co_return;
  auto& downloads = ResourceFileDownloadManager::Instance();
  downloads.isResourceFileCreateError = false;  // of an earlier download
  co_await downloads.DownloadResourceFileList(files, true);
  // Either kind of error keeps the area unmarked, even if some files have arrived.
  const bool haveArrived = !downloads.isResourceFileError && !downloads.isResourceFileCreateError;
  if (haveArrived) MovieResourceManager::SetDownloadFlug(questAreaMstId);
  // This takes away the callers' masks too, but not on the early return above. Whoever still needs
  // one has to show it again.
  IEventMask::Instance()->HideAll();
}

}  // namespace Varek::Controller::QuestOutBattle
