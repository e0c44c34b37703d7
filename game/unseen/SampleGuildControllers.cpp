// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/controller/guild/BaseGuildController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/guild/GuildApi.h"
#include "game/unseen/SampleGuildParts.h"
#include "game/unseen/SampleMemberParts.h"

namespace Varek::Controller::Guild {

// What a guild has lived through, one day.
class GuildHistoryListController : public BaseGuildController {
 public:
  // Data of another type leaves the id at 0, and Start then sends that 0 in both requests.
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<GuildHistoryListInitialData>()) initialGuildDataId = initial->guildDataId;
  }
  // Start calls StartTransitionInAnimation itself once both replies have come, so the page does
  // not ask for an automatic transition.
  bool IsAutoTransition() const override { return false; }

 private:
  void OnStart() override { StartTask(Start()); }
  Routine Start() {
    // One handler serves both requests, so a failure of either takes the same way out.
    const auto leave = Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage);
    // The requests run one after the other: the list of titles is not asked for until the guild's
    // own data has been answered.
    const auto guild = co_await GuildApi::GetGuildDataById({initialGuildDataId}, {}, leave);
    const auto titles = co_await GuildApi::GuildTitleList({initialGuildDataId}, {}, leave);
    // A reply without a guild record gives a default record here, so the lines below can read its
    // fields without testing for it again.
    const auto data = guild->guildData.value_or(GuildDataRecord());
    // The model needs both replies: the current title's id comes from the guild record, the titles
    // themselves from the second request.
    const GuildTitleHistoryModel model{
        GuildModelFactory::Create(data, ApplyingType::None),
        GuildTitleModelFactory::CreateList(data.currentGuildTitleMstId, titles->guildTitleDataList)};
    // After this wait nothing else is awaited, so the animation is started and the parts are
    // filled in the same resumption.
    co_await EndOfFrame();
    StartTransitionInAnimation();
    guildHistoryListParts->Initialize(model);
  }

  WIRED(View::Guild::GuildHistoryListParts, guildHistoryListParts);
  int initialGuildDataId{};
};
SCENE("GuildHistoryList", GuildHistoryListController);

// The first form of the guild's board for tactics.
class GuildTacticsDescriptionController : public BaseGuildController {
  void OnStart() override {
    // The text is looked up once and shared by the four setters below. They take optionals, and a
    // plain string always arrives as one with a value, so their branch for missing text is not
    // taken here.
    const std::string sample = LocalizationManager::LocalizeScript("ほげほげ");
    auto& parts = *guildTacticsDescriptionParts;
    parts.SetGuildTacticsDescriptionWriteUserValueText(sample);
    parts.SetGuildTacticsDescriptionLastUpdateDayValueText(sample);
    parts.SetGuildTacticsDescriptionPlaceholder(sample);
    parts.SetGuildTacticsDescriptionText(sample);
    // The two halves are joined by the parts, so this shows "100/200".
    parts.SetGuildTacticsDescriptionCountValueText("100", "200");
  }

  WIRED(View::Guild::GuildTacticsDescriptionParts, guildTacticsDescriptionParts);
};
SCENE("GuildTacticsDescription", GuildTacticsDescriptionController);

// The first form of the page on which players are admitted and invited.
class InvitationApprovalManagementController : public BaseGuildController {
  void OnStart() override {
    invitationApprovalManagementFooterPagerParts->SetMemberListCountValueText("10", "10");
    // The three groups are of one type, so their pointers fit in one list. The call adds cards to
    // those already there: one pass gives each group five copies, and a second would bring it to
    // ten.
    for (const auto& group : {guildJoinRequestUserGroupParts.Get(), memberInvitationUserGroupParts.Get(),
                              memberInvitationInUserGroupParts.Get()})
      group->SetGuildJoinRequestUserSelect(5);
  }

  WIRED(View::Guild::InvitationApprovalManagementFooterPagerParts, invitationApprovalManagementFooterPagerParts);
  WIRED(View::Guild::GuildJoinRequestUserGroupParts, guildJoinRequestUserGroupParts);
  WIRED(View::Guild::GuildJoinRequestUserGroupParts, memberInvitationUserGroupParts);
  WIRED(View::Guild::GuildJoinRequestUserGroupParts, memberInvitationInUserGroupParts);
};
SCENE("InvitationApprovalManagement", InvitationApprovalManagementController);

}  // namespace Varek::Controller::Guild
