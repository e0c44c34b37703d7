/*
 * Keeps the lists of guilds and of candidates in step with join requests and invitations. The
 * guild lists hold pointers, so a mark is set on the guild model itself and not on a copy. A join
 * request marks the guild with the given id and unmarks the others in the lists, a cancellation
 * unmarks them all, and new search results take their mark from the current application. On the
 * leaders' side, an invitation moves a member from the found list to the invited one.
 */
#include "game/model/guild/GuildSearchModels.h"

#include <algorithm>

#include "game/config/ConfigModels.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::Guild {

// A null pointer matches no id, so callers may ask before there is an application.
static bool Is(const Ptr<GuildModel>& guild, int guildDataId) {
  return guild && guild->GuildDataModel().guildDataId == guildDataId;
}

static void Unmark(const GuildModels& guilds) {
  for (const auto& guild : guilds) guild->SetApplyingType(ApplyingType::None);
}

// Results are built anew from the records, so a guild already applied to would lose its mark if it
// were not looked up here. The application must be up to date before this call.
void GuildSearchModel::SetSearchResultGuildModelList(const std::vector<GuildDataRecord>& records) {
  searchedGuildModelList.clear();
  for (const auto& record : records)
    searchedGuildModelList.push_back(
        GuildModelFactory::Create(record, GetApplyingTypeByGuildDataId(record.guildDataId)));
}

// Holds one guild at most, and none if the model is there but does not exist as a guild.
GuildModels GuildSearchModel::GetApplyingGuildModelList() const {
  return ExistsApplyingJoinGuild() ? GuildModels{applyingJoinGuildModel} : GuildModels();
}

ApplyingType GuildSearchModel::GetApplyingTypeByGuildDataId(int guildDataId) const {
  return Is(applyingJoinGuildModel, guildDataId) ? applyingJoinGuildModel->ApplyingType() : ApplyingType::None;
}

// Passing null with Join clears the application, which is how a cancellation uses it. Other types
// leave it as it is.
void GuildSearchModel::SetApplyingGuildModel(const Ptr<GuildModel>& guild, ApplyingType type) {
  if (type == ApplyingType::Join) applyingJoinGuildModel = guild;
}

// A guild can be both recommended and found, so both lists are visited. If it is in both, the
// application ends up pointing to the search result, which comes second.
void GuildSearchModel::UpdateGuildListWhenApplyingRequest(int requestGuildDataId, ApplyingType type) {
  for (const auto* list : {&recommendGuildModelList, &searchedGuildModelList})
    for (const auto& guild : *list) UpdateGuildModelWhenApplyingRequest(guild, requestGuildDataId, type);
}

void GuildSearchModel::UpdateGuildModelWhenApplyingRequest(const Ptr<GuildModel>& guild, int requestGuildDataId,
                                                           ApplyingType type) {
  if (!Is(guild, requestGuildDataId)) return guild->SetApplyingType(ApplyingType::None);
  guild->SetApplyingType(type);
  SetApplyingGuildModel(guild, type);
}

// The marks go whatever the type; the type only decides whether the kept application is cleared
// too.
void GuildSearchModel::UpdateGuildListWhenRequestCancel(ApplyingType type) {
  Unmark(recommendGuildModelList);
  Unmark(searchedGuildModelList);
  SetApplyingGuildModel(nullptr, type);
}

// Compares just the fields in the tuple, so a new condition counts as a change only once it is
// added there.
bool GuildSearchModel::CheckConditionDifference(const GuildConditionsSearchDataModel& conditions) {
  const auto compared = [](const GuildConditionsSearchRecord& of) {
    return std::tuple(of.gvgTimeType, of.styleType, of.gvgJoinType, of.actionType, of.guildRankType, of.acceptType,
                      of.guildLanguageUserCode, of.guildCountryCode);
  };
  return compared(conditions) != compared(Stored::Get());
}

GuildUserConfigModel NotAffiliationGuildModel::GuildUserConfigModel() const {
  return {GuildUserConfigDataModelRepository::GetByUserId(ownUserModel->userId)};
}

// An empty list gives null, as index 0 is not below size 0.
Ptr<GuildModel> NotAffiliationGuildModel::GetDisplayRecommendGuildModel() const {
  return showRecommendGuildIndex < recommendGuildModelList.size() ? recommendGuildModelList[showRecommendGuildIndex]
                                                                  : nullptr;
}

// With three guilds the index runs 0, 1, 2, 0. With none, 1 >= 0 puts it back to 0.
void NotAffiliationGuildModel::NextRecommendGuil() {
  if (++showRecommendGuildIndex >= recommendGuildModelList.size()) showRecommendGuildIndex = 0;
}

bool NotAffiliationGuildModel::IsApplyingByGuildDataId(int guildDataId) const {
  return Is(applyingGuildModel, guildDataId);
}

// The cancellation comes first to drop the old marks and the old application. The null check below
// relies on it: the first match becomes the new application, and a further entry with the same id
// is only marked.
void NotAffiliationGuildModel::UpdateRecommendGuildListWhenJoinRequest(int guildDataId) {
  UpdateRecommendGuildListWhenJoinRequestCancel();
  for (const auto& guild : recommendGuildModelList) {
    if (!Is(guild, guildDataId)) continue;
    guild->SetApplyingType(ApplyingType::Join);
    if (!applyingGuildModel) applyingGuildModel = guild;
  }
}

void NotAffiliationGuildModel::UpdateRecommendGuildListWhenJoinRequestCancel() {
  Unmark(recommendGuildModelList);
  applyingGuildModel = nullptr;
}

void JoinInformationModel::UpdateGuildJoinRequestModelList(const std::vector<GuildJoinRequestData>& entries) {
  guildJoinRequestModelList = std::vector<GuildJoinRequestModel>(entries.begin(), entries.end());
}

void JoinInformationModel::UpdateSearchResultMemberDataModelList(const std::vector<GuildInvitationList>& entries) {
  searchResultMemberDataModelList = Members(entries.begin(), entries.end());
}

// Matches by user id, since both lists hold members by value and the same player may be a separate
// object in each.
void JoinInformationModel::ShowAgain(const Members& found) {
  searchResultMemberDataModelList = found;
  std::erase_if(searchResultMemberDataModelList, [this](const auto& member) {
    return std::ranges::count(invitationInMemberDataModelList, member.UserId(), &GuildCandidate::UserId) > 0;
  });
}

// The member is copied before the erase, which invalidates the iterator. An id that is not in the
// found list is ignored, while one already invited is not added twice but still leaves the found
// list.
void JoinInformationModel::InvitationByUserId(int userId) {
  const auto found = std::ranges::find(searchResultMemberDataModelList, userId, &GuildCandidate::UserId);
  if (found == searchResultMemberDataModelList.end()) return;
  if (!std::ranges::count(invitationInMemberDataModelList, userId, &GuildCandidate::UserId))
    invitationInMemberDataModelList.push_back(*found);
  searchResultMemberDataModelList.erase(found);
}

// Does not put the member back among those found; ShowAgain with a list that contains them does.
void JoinInformationModel::InvitationCancelByUserId(int userId) {
  std::erase_if(invitationInMemberDataModelList, [&](const auto& member) { return member.UserId() == userId; });
}

std::vector<int> JoinInformationModel::ActionTypeList() {
  return GuildModel::ConvertTypeBitToList(Stored::Get().actionType,
                                          std::ssize(GuildModel::GuildConfigModel().invitationActionType));
}

}  // namespace Varek::Model::Guild
