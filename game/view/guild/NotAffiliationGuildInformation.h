/*
 * Declares a card that shows one guild at a time and can be filled again for another. Initialize()
 * is the only way in; the private setters share guildModel, and the buttons on the card are handed
 * the same model or its id.
 */
#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildButtons.h"
#include "game/view/guild/GuildInformationButton.h"
#include "game/view/guild/GuildRankType.h"

namespace Varek::View::Guild {

// A guild that a player may ask to join, as recommendations and searches show it.
class NotAffiliationGuildInformation : public Component {
 public:
  // The guild must not be null, as it is read at once; a caller without one hides the card
  // instead.
  void Initialize(Ptr<GuildModel> guild, bool isOwnGuildHaveMasterAuthority);

 private:
  void SetGuildNameView(const std::string& guildName) { guildNameValueText->SetText(guildName); }
  void SetGuildInfomationView();
  void SetGuildFlagImage(int guildCountryCode);
  void SetGuildButtonView(bool isOwnGuildHaveMasterAuthority);
  void SetRequestIconView();
  // Asks the model anew at each call, and needs guildModel to be set.
  bool IsRequested() const { return guildModel->ApplyingType() == ApplyingType::Join; }

  WIRED(JobParts, jobParts);
  WIRED(GuildRankType, guildRankType);
  // May be missing from a layout, like the time of battle below, so both are tested before use.
  WIRED_OPTIONAL(Image, guildFlagImage);
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildMasterValueText);
  WIRED_OPTIONAL(Text, guildGvgTimeValueText);
  WIRED(Text, guildRankNumValueText);
  WIRED(Text, guildMemberValueText);
  WIRED(Text, guildCommentValueText);
  WIRED(Text, guildJoinRequestIcon);
  WIRED(Text, guildJoinApprovalIcon);
  WIRED(Text, guildJoinAutomaticApprovalIcon);
  WIRED(GuildInformationButton, guildInformationButton);
  WIRED(GuildJoinRequestButton, joinRequestButton);
  WIRED(GuildJoinRequestCancelButton, joinRequestCancelButton);

  // Empty until Initialize(), then kept for as long as the card shows this guild.
  Ptr<GuildModel> guildModel;
  PictureLoad flagLoad;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::NotAffiliationGuildInformation;
}
