#pragma once
#include "game/data/mst/NovelMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

// When a movie plays.
enum class MovieResourceType {
  tapQuestBanner = 1,
  afterloginBonus,
  beforeQuestStartPoem,
  beforeQuestStartScenario,
  beforeQuestEndPoem,
  beforeQuestEndScenario,
  questIntroductionMovie,
  questNoticeMovie,
  mirrowEndingMovie,
  mirrowLoopMovie,
  museumPV,
  afterQuestStartScenario,
  afterQuestEndScenario,
  other,
  server,
  afterQuestScenarioStory,
  afterNavigatorTalk,
  beginnerTroubleConsultation,
  afterNovelScene,
  fusionEndingMovie,
  serverDirect
};
enum class MovieResourceCondition { none, once };
enum class MovieResourceSkipButtonType { vertical, hidden, horizontal, verticalBottom };
// What opens a movie in the museum.
enum class MuseumTermType { None, Quest, GvgWin, LoginBonus, QuestVisible, ServerDirect };

// Times are the device's clock readings; those of the record are Japan's.
class MovieResourceMstModel : public MstModel<Data::Mst::MovieResourceMstRecord> {
 public:
  using MstModel::MstModel;
  DateTime StartTime() const;
  DateTime EndTime() const;
  DateTime MuseumStartTime() const;
  DateTime MuseumEndTime() const;
  // The name of the resource may also be an address, or the place of an animation.
  bool IsAnimation() const { return (*this)->resourceName.starts_with("Animation/"); }
  bool IsHttp() const;
};

struct MovieResourceMstModelRepository : MstRepository<MovieResourceMstModel> {
  static MovieResourceMstModel GetByMstId(int mstId) { return GetBy(&Record::movieResourceMstId, mstId); }
  static std::vector<MovieResourceMstModel> GetIsNotPreDownloadMovieResourceMstList();
  static std::vector<MovieResourceMstModel> GetMuseumMovieResourceMstList();  // those that are open now
};

}  // namespace Varek::Model::Mst
