// What GuildControllerApiExtension only reads.
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/controller/guild/BaseGuildController.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/GuildFlow.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/ranking/RankingApi.h"

namespace Varek::ControllerExtension::Guild {

using namespace Flow;

namespace {

// Hands a list of the answer on, as it is or as models.
template <class Res, class Entry, class Model>
auto Give(std::vector<Entry> Res::* list, Callback<const std::vector<Model>&> callback) {
  // The type of the callback decides what is built: guildJoinRequestList is copied as
  // GuildJoinRequestData for one caller and wrapped as GuildJoinRequestModel for another. An empty
  // list still reaches the callback. The vector lives only until the callback returns, so a
  // receiver that keeps it has to copy it.
  return [=](const Res& answer) {
    std::vector<Model> models;
    for (const Entry& entry : answer.*list) models.push_back(Model{entry});
    callback(models);
  };
}

auto GiveOtherGuild(ApplyingType applyingType, GuildControllerApiExtension::OnGuild callback) {
  // An answer without guildData is no error here: the callback gets a model made from a default
  // record and has to be ready for it.
  return [=](const auto& answer) {
    callback(
        GuildModelFactory::Create(answer.guildData.value_or(GuildDataRecord()), applyingType, answer.guildShipData));
  };
}

GuildSearchReq RequestFor(const GuildConditionsSearchDataModel& wish) {
  // Numbers below 1 mean that nothing was chosen and are sent as -1: 0 becomes -1, while 3 stays
  // 3.
  const auto choice = [](int number) { return number < 1 ? -1 : number; };
  // The bool serves as the length, 0 or 1: a chosen 4 gives {4}, no choice gives an empty list.
  // The parentheses are needed, as braces would make a list of two elements, the flag and the
  // value.
  const auto listIf = [](bool isChosen, int value) { return std::vector<int>(isChosen, value); };
  // Designated initializers have to follow the order in which the request declares its members.
  // Note the two marks for no choice: the action type counts from 1, whereas a country is left out
  // only at -1, so that 0 is a valid country.
  return {
      .gvgTimeType = wish.GvgTimeTypeArray(),
      .subscriptionStyleType = choice(wish.styleType),
      .subscriptionGvgJoinType = choice(wish.gvgJoinType),
      .subscriptionActionType = listIf(wish.actionType > 0, wish.actionType),
      .guildRankList = wish.ConvertBitToList(wish.guildRankType, std::ssize(GuildModel::GuildConfigModel().guildRank)),
      .subscriptionAutoAcceptType = choice(wish.acceptType),
      .guildLanguageUserCodeList = Model::Guild::LanguageCodesOf(wish.guildLanguageUserCode),
      .guildCountryCodeList = listIf(wish.guildCountryCode != -1, wish.guildCountryCode)};
}

}  // namespace

void GuildControllerApiExtension::OnError(const std::vector<BriscResError>& errors) {
  // Which screen is there is tested when the error arrives. Outside the guild's screens the popup
  // is all that happens, apart from a line in the log.
  if (!dynamic_cast<const BaseGuildController*>(&Screen()))
    return Screen().OnShowErrorPopup(errors,
                                     [] { Log::Debug("GuildControllerExtensionがAddされていないので遷移しません"); });
  Screen().OnShowErrorPopup(errors, [] {
    // Asked inside the popup's action, so the destination follows what the repository says at that
    // moment, not at the time of the request.
    const bool isMember = GuildModelRepository::GetOwn()->IsAffiliation();
    // A page that opens anew takes its own place in the way back.
    const auto& history = BaseController::queueDatas();
    // The history may be empty, and back() needs an entry.
    const std::string here = history.empty() ? "" : history.back().scene;
    // The entry goes only if the page about to open is the one the player is on. A member at
    // either guild top loses that entry and gets a new one; a member on another guild page keeps
    // theirs, and the back key can return to it.
    if (isMember ? here == NameOf(SceneType::GuildTop) || here == NameOf(SceneType::GuildTopOld)
                 : here == NameOf(SceneType::NotAffiliationGuild))
      BaseController::RemoveCurrentQueueData();
    if (isMember) return GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
    GuildControllerExtension::TransitionToNotAffiliationScene();
  });
}

void GuildControllerApiExtension::OnErrorToMyPage(const std::vector<BriscResError>& errors) {
  Screen().OnShowErrorPopup(errors, GuildControllerExtension::TransitionToMyPageScene);
}

void GuildControllerApiExtension::GetOwnGuildModel(OnGuild callback) {
  // The answer itself is ignored: the callback gets what the repository holds by then. Updating
  // the repository therefore has to come before this handler, or the callback would see the old
  // guild.
  Fetch(GuildApi::GetGuildData, {}, [=](const auto&) { callback(GuildModelRepository::GetOwn()); }, OnErrorToMyPage);
}

void GuildControllerApiExtension::GetGuildModelByGuildDataId(int guildDataId, ApplyingType applyingType,
                                                             OnGuild callback) {
  Fetch(GuildApi::GetGuildDataById, {guildDataId}, GiveOtherGuild(applyingType, callback), OnErrorToMyPage);
}

void GuildControllerApiExtension::GetVozGuildModelByGuildDataId(int guildDataId, ApplyingType applyingType,
                                                                OnGuild callback) {
  Fetch(GuildApi::GetVozGuildData, {guildDataId}, GiveOtherGuild(applyingType, callback), OnErrorToMyPage);
}

void GuildControllerApiExtension::GetGuildMemberList(int guildDataId, OnMembers callback) {
  Fetch(GuildApi::GuildMemberListById, {guildDataId}, Give(&GuildMemberListRes::guildMemberList, callback),
        OnErrorToMyPage);
}

void GuildControllerApiExtension::GetVozGuildMemberList(int guildDataId, OnMembers callback) {
  Fetch(GuildApi::VozGuildMemberList, {guildDataId}, Give(&GuildMemberListRes::guildMemberList, callback),
        OnErrorToMyPage);
}

void GuildControllerApiExtension::GetGvgHistoryGuildMemberList(int battleNum, int gvgDataId,
                                                               On<GvgHistoryGuildMemberListRes> callback,
                                                               ApiErrors onError) {
  // Hands the whole answer on, not just a list, so Give isn't needed.
  Fetch(GuildApi::GetGvgHistoryGuildMemberList, {battleNum, gvgDataId}, callback, std::move(onError));
}

void GuildControllerApiExtension::GetRecommendGuildDataList(OnList<GuildDataModel> callback) {
  // Both searches answer with the same type, so one handler serves the old call and the new one.
  // They differ in that the new call sends the groups of recommended hours.
  const auto give = Give(&GuildSearchRes::guildDataList, callback);
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGuildRecommendSearch))
    return Fetch(GuildSearchApi::GuildRecommendSearchOld, {}, give, OnErrorToMyPage);
  Fetch(GuildSearchApi::GuildRecommendSearch, {GetGvgTimeTypeList()}, give, OnErrorToMyPage);
}

std::vector<std::string> GuildControllerApiExtension::GetGvgTimeTypeList() {
  const auto& battles = GuildModel::GvgConfigModel();
  const auto starts = battles.GvgConvertStartTimeList();
  std::vector<std::string> groups;
  for (const auto& hours : GuildModel::GuildConfigModel().RecommendGuildBattleTimeDblList()) {
    std::vector<std::string> bits;
    for (const DateTime hour : hours) {
      // Looks for the first start within the hour, both ends included and the date ignored: for
      // 20:00 a start at 20:30 or 20:59:59 fits, one at 21:00 doesn't. Hours up to 23:00 keep this
      // window within one day, which comparing times of day relies on.
      const auto start = std::ranges::find_if(starts, [&](DateTime each) {
        return hour.TimeOfDay() <= each.TimeOfDay() && each.TimeOfDay() <= (hour + TimeSpan(0, 59, 59)).TimeOfDay();
      });
      // An hour without a battle slot is logged and left out, and the rest of its group still
      // counts.
      if (start == starts.end()) {
        Log::Warning("対象のGvg時間はありません");
      } else {
        bits.push_back(std::to_string(battles.GetGvgTimeType(*start)));
      }
    }
    // A group is added even if none of its hours had a slot, so the result has as many entries as
    // the configuration has groups, in the same order.
    groups.push_back(Join(bits, ","));
  }
  return groups;
}

void GuildControllerApiExtension::GetApplyingJoinGuildModel(OnGuild callback, ApiErrors onError) {
  const auto give = [=](const UserJoinRequestListRes& answer) {
    // Only the first request of the list is used, and the emptiness check has to come before
    // asked[0].
    const auto& asked = answer.guildDataList;
    callback(GuildModelFactory::Create(asked.empty() ? GuildDataRecord() : asked[0], ApplyingType::Join));
  };
  Fetch(GuildApi::UserJoinRequestList, {}, give, std::move(onError));
}

void GuildControllerApiExtension::GetGuildJoinRequestModelList(OnList<GuildJoinRequestModel> callback,
                                                               ApiErrors onError) {
  Fetch(GuildApi::GuildJoinRequestList, {}, Give(&GuildJoinRequestListRes::guildJoinRequestList, callback),
        std::move(onError));
}

void GuildControllerApiExtension::GuildJoinRequestModelList(OnList<GuildJoinRequestData> callback) {
  // The same request as in GetGuildJoinRequestModelList, but it passes the plain records on and
  // leaves errors to Fetch's default.
  Fetch(GuildApi::GuildJoinRequestList, {}, Give(&GuildJoinRequestListRes::guildJoinRequestList, callback));
}

void GuildControllerApiExtension::GetGuildInvitationList(OnList<GuildInvitationMemberModel> callback,
                                                         ApiErrors onError) {
  Fetch(GuildInvitationApi::GuildInvitationList, {}, Give(&GuildInvitationListRes::guildInvitationList, callback),
        std::move(onError));
}

void GuildControllerApiExtension::ExecGuildInvitationSearchByRecommend(OnList<GuildInvitationMemberModel> callback) {
  Fetch(GuildInvitationApi::RecommendInvitationUserSearch, {},
        Give(&GuildInvitationSearchRes::invitationSearchList, callback));
}

void GuildControllerApiExtension::ExecGuildInvitationSearchByPlayerId(int playerId,
                                                                      On<GuildInvitationSearchRes> callback) {
  // Names just the keyword; the other conditions of the request keep their defaults.
  Fetch(GuildInvitationApi::GuildInvitationSearch, {.keyword = playerId}, callback);
}

void GuildControllerApiExtension::ExecGuildInvitationSearchByConditions(const GuildInvitationSearchReq& conditions,
                                                                        Popup popupView,
                                                                        On<GuildInvitationSearchRes> callback) {
  // The popup closes before the search starts, so it is gone whether or not the search succeeds.
  Screen().OnHidePopup(popupView);
  Fetch(GuildInvitationApi::GuildInvitationSearch, conditions, callback);
}

void GuildControllerApiExtension::ExecInvitationGuildList(OnList<GuildDataRecord> callback) {
  Fetch(GuildInvitationApi::InvitationGuildList, {}, Give(&InvitationGuildListRes::invitationGuildList, callback));
}

void GuildControllerApiExtension::ExecGuildNameSearch(const std::string& guildName, On<GuildSearchRes> callback) {
  Fetch(GuildSearchApi::GuildSearch, {.guildName = guildName}, callback);
}

void GuildControllerApiExtension::ExecGuildConditionsSearch(const GuildConditionsSearchModel& search,
                                                            On<GuildSearchRes> callback) {
  // Errors go to the common popup handler instead of OnErrorToMyPage, which would lead away from
  // the search.
  Fetch(GuildSearchApi::GuildSearch, RequestFor(search.conditions), callback, CommonUITools::ShowErrorPopup);
}

void GuildControllerApiExtension::ExecGetGuildRanking(
    const GuildRankingModel& ranking, Callback<int, const std::vector<GuildRankingGuildModel>&> callback) {
  const GuildRankingReq request{static_cast<int>(ranking.period), static_cast<int>(ranking.mode), ranking.pageNo,
                                ranking.rank, ranking.flagNo};
  // The own guild's id is copied now, because the ranking model is a reference that may be gone
  // when the answer arrives.
  Fetch(RankingApi::GuildRanking, request, [callback, own = ranking.ownGuildDataModel.guildDataId](const auto& answer) {
    // The list can be missing altogether, which gives 0 pages and no rows. A list that is there
    // but empty still reports the server's number of pages.
    if (!answer.guildRankingDataList) return callback(0, {});
    std::vector<GuildRankingGuildModel> page;
    // Places aren't read from the rows but counted on from the page the server answered with, the
    // first page being 1. If a page held 20 rows, page 3 would start from 40 and its first row
    // would get place 41. The rows therefore have to arrive in order of rank, and equal results
    // get different places.
    int place = (answer.pageNo - 1) * GuildDefine::maxRankingListItemPerPage;
    for (const auto& row : *answer.guildRankingDataList) page.push_back({row, ++place, own});
    callback(answer.maxPageNo, page);
  });
}

void GuildControllerApiExtension::GetGuildTitleList(const GuildModel& guild, On<GuildTitleModels> callback) {
  const auto& data = guild.GuildDataModel();
  // The id of the title now in use is copied before the request, so the handler doesn't depend on
  // the guild outliving it.
  Fetch(GuildApi::GuildTitleList, {data.guildDataId},
        [callback, shown = data.currentGuildTitleMstId](const auto& answer) {
          callback(GuildTitleModelFactory::CreateList(shown, answer.guildTitleDataList));
        });
}

}  // namespace Varek::ControllerExtension::Guild
