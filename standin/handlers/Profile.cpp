/*
 * Shows the profiles of players and lets them change their own name, comment, title, leader card
 * and flag. Most changes run inside OrRefusal, which is told where the answer keeps its message,
 * so that a refusal can be shown there. They check the request before they store anything and
 * answer with the user's row as it is afterwards. The other handlers hand out stored rows or count
 * a film.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/config/ServerConfigs.h"
#include "game/net/ad/AdApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/penalty/PenaltyApi.h"
#include "game/net/profile/ProfileApi.h"
#include "standin/card/Decks.h"
#include "standin/card/Growth.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/Profiles.h"
#include "standin/player/Relations.h"
#include "standin/server/Handler.h"
#include "standin/shop/Films.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::User;
using namespace Varek::Net::Http::Profile;
using Korvo::BriscEmptyReq;

// Both lengths are in UTF-16 units, so a character outside the basic plane takes two: five of them
// fill a name.
static constexpr int priceOfName = 10, longestName = 10, longestComment = 100;

static const Handler titles("/api/profile/get_user_title_data_list", [](const BriscEmptyReq&, Player& player) {
  return GetUserTitleDataListRes{player.All<UserTitleDataRecord>()};
});

static const Handler profile(ProfileApi::GetVarekTargetProfileData.url,
                             [](const GetVarekProfileDataReq& request, Player& player) {
                               return ProfileOf(player, request.targetUserId);
                             });

static GetProfileDataRes RowsOf(Player& asker, int userId) {
  const auto user = FindUser(asker.world, userId);
  // Everything below reads the user, so an unknown id has to end here.
  Require(user.has_value(), "There is no such player.");
  GetProfileDataRes rows{.userData = *user};
  if (const StoredGuild* guild = GuildOf(asker.world, userId)) rows.guildData = GuildDataOf(asker.world, *guild);
  // The relation is the one seen from the asker's side. The target's id doubles as the row's id,
  // which keeps the rows apart when one asker gets several profiles.
  rows.relationshipData = {.relationshipDataId = userId,
                           .userId = asker.account.userId,
                           .targetUserId = userId,
                           .relationship = RelationShipText(RelationOf(asker, userId)),
                           .name = user->name,
                           .level = user->level,
                           .totalPower = user->currentTotalPower,
                           .loginTime = user->lastAccessTime};
  // A user can be found without there being a Player for them in the world. Their profile then
  // comes without deck, job and earlier names.
  if (Player* player = asker.world.Find(userId)) {
    rows.deckData = ReadDeck(*player, MainDeckOf(*player).deckDataId).totals;
    rows.jobData = {.jobDataId = 1, .userId = userId, .jobMstId = user->currentJobMstId};
    // The job row is sent even if the player doesn't have that job; level and exp then keep their
    // default values.
    if (const auto* job = FindJob(*player, user->currentJobMstId)) {
      rows.jobData->level = job->level;
      rows.jobData->exp = job->exp;
    }
    rows.userNameChangeLogList = player->All<UserNameChangeLogRecord>();
  }
  return rows;
}

static const Handler profileRows(ProfileApi::GetTargetProfileData.url,
                                 [](const GetProfileDataReq& request, Player& player) {
                                   return RowsOf(player, request.targetUserId);
                                 });

static const Handler manyProfiles(ProfileApi::GetAllTargetProfileData.url,
                                  [](const GetAllProfileDataReq& request, Player& player) {
                                    GetAllProfileDataRes answer;
                                    // One unknown id fails the whole request, because the Require
                                    // in RowsOf isn't caught here. An id that is sent twice is
                                    // answered twice, in the order of the request.
                                    for (const int userId : request.targetUserId)
                                      answer.profileData.push_back(RowsOf(player, userId));
                                    return answer;
                                  });

// A refusal changes nothing, and is for the client to show.
static const Handler rename(ProfileApi::SetUserNameUrl, [](const SetUserNameReq& request, Player& player) {
  return OrRefusal(&SetUserNameRes::message, [&] {
    // Checked before the payment, so a name that can't be used costs nothing. The name may equal
    // the present one; it is then paid for and logged like any other.
    Require(!IsBlank(request.userName) && Utf16Length(request.userName) <= longestName, "This name can't be used.");
    // Paid before the name and the log are touched, so that both stay as they were if the payment
    // is refused.
    ChangeGems(player, -priceOfName, "A new name");
    UserDataRecord& user = UserDataOf(player);
    auto& log = player.All<UserNameChangeLogRecord>();
    // Ids count up from 1: with two rows in the log the next is 3. They stay unique only as long
    // as no row is removed.
    log.push_back({.userNameChangeLogId = static_cast<int>(log.size()) + 1,
                   .userId = user.userId,
                   .fromName = std::exchange(user.name, request.userName),
                   .toName = request.userName,
                   .createdTime = player.world.Now()});
    return SetUserNameRes{.success = true, .userData = user, .userNameChangeLogList = log};
  });
});

static const Handler comment(ProfileApi::SetComment.url, [](const SetCommentReq& request, Player& player) {
  return OrRefusal(&SetCommentRes::message, [&] {
    // An empty comment is allowed, and clears the old one.
    Require(Utf16Length(request.comment) <= longestComment, "This comment is too long.");
    UserDataOf(player).comment = request.comment;
    // Counts every accepted comment, even one with the same words as before.
    CountDeed(player, Deed::profileSetComment);
    return SetCommentRes{.success = true, .userData = UserDataOf(player)};
  });
});

static const Handler title(ProfileApi::SetUserTitle.url, [](const SetUserTitleReq& request, Player& player) {
  return OrRefusal(&SetUserTitleRes::message, [&] {
    const int id = request.userTitleMstId;
    const auto& held = player.All<UserTitleDataRecord>();
    // Title 0 means none and needs no holding, which is how a title is taken off.
    Require(id == 0 || std::ranges::count(held, id, &UserTitleDataRecord::userTitleMstId),
            "You don't hold this title.");
    UserDataOf(player).currentUserTitleMstId = id;
    return SetUserTitleRes{true, id ? "Your title has been set." : "Your title has been taken off.",
                           UserDataOf(player)};
  });
});

static const Handler leaderCard(ProfileApi::SetLeaderCard.url, [](const SetLeaderCardReq& request, Player& player) {
  return OrRefusal(&SetLeaderCardRes::message, [&] {
    const auto& card = CardOf(player, request.cardDataId);
    // The request names one card, but the profile keeps only its cardMstId, so two cards with the
    // same cardMstId make the same leader.
    UserDataOf(player).leaderCardMstId = card.cardMstId;
    CountDeed(player, Deed::appealSet, card.cardMstId);
    return SetLeaderCardRes{.success = true, .userData = UserDataOf(player), .cardDataList = {card}};
  });
});

static const Handler flag(ProfileApi::SetNumericCountryCode.url,
                          [](const SetNumericCountryCodeReq& request, Player& player) {
                            // Runs outside OrRefusal, so an error from ChooseFlag is not turned
                            // into a message here.
                            ChooseFlag(player, request.numericCountryCode);
                            return CommonRes{.success = true};
                          });

static const Handler names("/api/profile/get_user_name_change_data_list", [](const BriscEmptyReq&, Player& player) {
  return GetUserNameChangeLogListRes{player.All<UserNameChangeLogRecord>()};
});

static const Handler penalty("/api/penalty/get_penalty_user_data", [](const BriscEmptyReq&, Player& player) {
  return Net::Http::Penalty::PenaltyUserDataRes{player.One<Data::Penalty::PenaltyUserDataRecord>()};
});

static const Handler achievement("/api/ad/get_achievement",
                                 [](const Net::Http::Ad::GetAchievementReq& request, Player& player) {
                                   // CountFilm tells whether the film was counted. If not, the
                                   // player gets a message and success is left at its default.
                                   if (CountFilm(player, static_cast<AdTypes>(request.adType)))
                                     return CommonRes{.success = true};
                                   return CommonRes{.message = "Come back later."};
                                 });

}  // namespace Standin
