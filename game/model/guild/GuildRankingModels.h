#pragma once
#include "game/config/guild/GuildDefine.h"
#include "game/data/gvg_event/GvgEventRankingDataListRecord.h"
#include "game/data/ranking/GuildRankingDataRecord.h"
#include "game/model/guild/GuildDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Model::Guild {

using GuildRankingGuildDataModel = Data::Ranking::GuildRankingDataRecord;

// A guild in the ranking of a period.
struct GuildRankingGuildModel : GuildRankingGuildDataModel {
  int ranking{};  // its place in the whole ranking, from 1
  int ownGuildDataId{};

  bool IsOwnGuild() const { return guildDataId == ownGuildDataId; }
  bool IsDissolution() const { return memberNum < 1; }
  Ptr<Character::CharacterModel> MasterCharacterModel() const;
};

// The same in the ranking of a league, whose rows have no picture and no power.
struct GuildGvgEventRankingGuildModel : GuildRankingGuildModel {
  GuildGvgEventRankingGuildModel(const Data::GvgEvent::GvgEventRankingDataListRecord& row, int ownGuildDataId);
  static std::vector<GuildGvgEventRankingGuildModel> CreateList(
      const std::vector<Data::GvgEvent::GvgEventRankingDataListRecord>& rows, int ownGuildDataId);

  int winPoint{};
};

enum class RankingModeType { AllRanking, SelfRanking };

// The page that was fetched, at its place among empty ones, so that a pager can count the pages.
template <class Entry>
struct PagedRanking {
  using ModeType = RankingModeType;
  using Places = std::vector<std::optional<Entry>>;

  void SetModeType(ModeType value) {
    mode = value;
    initializePageNo();
  }
  void initializePageNo() { pageNo = 1; }
  void PrevPage() { pageNo--; }
  void NextPage() { pageNo++; }

  void SetGuildRankingGuildModelList(int resMaxPageNo, const std::vector<Entry>& page) {
    guildRankingGuildModelList = ConvertListForPager(mode, pageNo, resMaxPageNo, page);
  }
  static Places ConvertListForPager(ModeType mode, int nowPage, int resMaxPageNo, const std::vector<Entry>& page) {
    constexpr size_t perPage = GuildDefine::maxRankingListItemPerPage;
    const int pages = mode == ModeType::SelfRanking ? 1 : std::clamp(resMaxPageNo, 0, GuildDefine::limitRankingPageNum);
    Places places(perPage * std::max(nowPage - 1, 0));
    places.insert(places.end(), page.begin(), page.end());
    places.resize(std::max(places.size(), perPage * pages));
    return places;
  }

  Places guildRankingGuildModelList;
  MiniTutorialModel miniTutorialModel = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  ModeType mode = ModeType::AllRanking;
  int pageNo = 1;
};

struct GuildRankingModel : PagedRanking<GuildRankingGuildModel> {
  enum class PeriodType { DayRanking, WeekRanking, MonthRanking };

  explicit GuildRankingModel(GuildDataModel ownGuild);  // begins with the highest rank

  void SetPeriodType(PeriodType value);
  void SetRank(int value);
  void SetPageNo(int value) { pageNo = value; }
  void SetFlagNo(int value) { flagNo = value; }
  void ResetFlagNo();  // also the country that the screens have chosen last
  std::string RankText() const;
  std::string PeriodText() const;

  GuildDataModel ownGuildDataModel;
  PeriodType period = PeriodType::DayRanking;
  int rank;
  int flagNo = 0;  // a country; -1: all
};

struct GuildGvgEventRankingModel : PagedRanking<GuildGvgEventRankingGuildModel> {
  explicit GuildGvgEventRankingModel(int guildDataId) : guildDataId(guildDataId) {}

  bool IsGuildDataIdExist() const { return guildDataId != 0; }

  int guildDataId;  // the player's own
};

struct GvgEventRankingDataModel : GvgEventRankingDataRecord {
  bool IsEntryUltimateBattle() const { return isEntryUltimateBattle == 1; }
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildGvgEventRankingGuildModel;
using Model::Guild::GuildGvgEventRankingModel;
using Model::Guild::GuildRankingGuildModel;
using Model::Guild::GuildRankingModel;
using Model::Guild::GvgEventRankingDataModel;
}  // namespace Varek
