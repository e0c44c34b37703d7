#pragma once
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/model/guild/GuildRankingModels.h"

namespace Varek::Model::Guild {
class GuildModel;
}
namespace Varek::Net::Http::Guild {
struct UserJoinRequestListRes;
}

// What the guilds' screens are opened with. GuildControllerExtension has the ways to most of them.
namespace Varek::Controller::Guild {

// "GuildConfiguration", "TacticsDescription", "GuildMemberList", "GuildTitleHistory" and "GuildTitleSelect": whose they
// are.
struct GuildInitialData {
  Ptr<Model::Guild::GuildModel> guildModel;
};

// "GuildMemberList", on the way back
struct GuildMemberListInitialData : GuildInitialData {
  float anchoredPosition{};
};

// "JoinInformation"
struct JoinInformationInitialData : GuildInitialData {
  EventHandler::Guild::JoinMenuType joinMenuType{};
  // The players whom the last search has found, to whom the leader comes back. None: those that the server recommends.
  Ptr<const std::vector<Model::Guild::GuildInvitationMemberModel>> found;
};

// "GuildSearch": to what the player comes back.
struct GuildSearchInitialData {
  enum class SearchType { Recommend, Applying, GuildName, Conditions };

  SearchType searchType{};
  float anchoredPosition{};
  int currentPage = 1;
  std::string guildName;
  Ptr<const Net::Http::Guild::UserJoinRequestListRes> guildSearchRes;
};

// "GuildRanking": to what the player comes back.
struct GuildRankingInitialData {
  GuildRankingModel::ModeType modeType{};
  GuildRankingModel::PeriodType periodType{};
  int rank{};
  float anchoredPosition{};
  int currentPage = 1;
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildInitialData;
using Controller::Guild::GuildMemberListInitialData;
using Controller::Guild::GuildRankingInitialData;
using Controller::Guild::GuildSearchInitialData;
using Controller::Guild::JoinInformationInitialData;
}  // namespace Varek
