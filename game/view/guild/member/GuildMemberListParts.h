#pragma once
#include "game/view/common/Copies.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildInformation.h"

// The members of a guild, the strongest first.
namespace Varek::View::Guild {

// A member, with what the viewer may do about them. A tap on the row is one on the portrait.
class GuildMemberList : public Component, public IPointerClick {
 public:
  enum class ViewType { ShowButton, HiddenButton };
  enum class ButtonType { None, Leave, Remove, Dissolution };
  using Abilities = JobParts::SpecialEffects;

  struct Entry {
    ViewType viewType{};
    Ptr<GuildUserModel> ownGuildUserModel;  // who looks at the list; none for another guild
    Ptr<GuildUserModel> guildUserModel;
    int guildMemberNum{};
    bool isOwnGuild{};
    int ranking{};  // by power; 0: has none
    Abilities abilities;
  };

  virtual void Initialize(const Entry& entry);
  void OnPointerClick(const Pointer& pointer) override { jobParts->OnPointerClick(pointer); }
  static ButtonType GetMemberButtonType(const Entry& entry);

 protected:
  void ShowMember(const Entry& entry);
  void SetGuildMemberButtonView(ButtonType type, const Ptr<GuildUserModel>& member);

  WIRED(Image, selectFrameImage);  // around the viewer
  WIRED(JobParts, jobParts);
  WIRED_LIST(Image, gvgRoleList, 3);  // by role, from 1
  WIRED(Text, guildUserRankingText);
  WIRED(GuildUserInformation, guildUserInformation);
  WIRED(Image, rearguardHopeImage);  // wants to fight from the rear
  WIRED(GuildLeaveButton, guildLeaveButton);
  WIRED(GuildRemoveMemberButton, guildRemoveButton);
  WIRED(GuildRemoveMemberButton, guildReservedRemoveButton);
  WIRED(GuildDissolutionButton, guildDissolutionButton);
};

// One in the championship, whose guilds are only looked at.
class VozGuildMemberList : public GuildMemberList {
 public:
  void Initialize(const Entry& entry) override;
};

class GuildMemberListParts : public Component {
 public:
  using ViewType = GuildMemberList::ViewType;

  virtual void Initialize(ViewType viewType, const GuildModel& guildModel,
                          const GuildMemberList::Abilities& abilities = {});
  float AnchoredPosition() const { return RowParent()->GetTransform().AnchoredPosition().y; }
  void SetAnchoredPosition(float value);

 protected:
  // One more row. The championship has rows of its own:
  //   Ref<GuildMemberList> AddListItem() override { return AddCopy(vozGuildMemberListPrefab, RowParent()); }
  virtual Ref<GuildMemberList> AddListItem() { return AddCopy(guildMemberListPrefab, RowParent()); }
  SceneObject* RowParent() const { return guildMemberViewList->Content().Get(); }

  WIRED(Text, guildJoinMemberNumValueText);
  WIRED(ScrollView, guildMemberViewList);
  WIRED_TEMPLATE(GuildMemberList, guildMemberListPrefab);
  std::vector<Ref<GuildMemberList>> guildMemberList;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildMemberList;
using View::Guild::GuildMemberListParts;
using View::Guild::VozGuildMemberList;
}  // namespace Varek
