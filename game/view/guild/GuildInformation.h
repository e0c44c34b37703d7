#pragma once
#include "game/model/guild/GuildTopModels.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/guild/GuildBannerParts.h"
#include "game/view/guild/GuildButtons.h"
#include "game/view/guild/GuildRankType.h"
#include "game/view/guild/GuildShipObjectShowParts.h"
#include "game/view/web_view/WebViewButtons.h"

// What a guild's page shows. The settings, the search and the championship use its blocks, too.
namespace Varek::View::Guild {

class GuildBasicInformation : public Component {
 public:
  virtual void Initialize(const GuildModel& guildModel);

 protected:
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildDescriptionValueText);
  WIRED(Text, gvgTimeTypeValueText);
  WIRED_OPTIONAL(Text, gvgIsPublishedValueText);
  WIRED_OPTIONAL(Text, gvgIsStreamingValueText);
  WIRED_OPTIONAL(Text, gvgIsRecordingValueText);
  WIRED_OPTIONAL(Image, permissionOkIconImageObj);
  WIRED_OPTIONAL(Button, basicConfigurationButton);  // for who may change all this
};

// Whom the guild looks for.
class GuildStyleInformation : public Component {
 public:
  void SetSubScriptionConfigurationView(const GuildModel& guildModel);

 private:
  WIRED(Text, subScriptionActionTypeValueText);
  WIRED(Text, gvgPowerValueText);
  WIRED(Text, gvgJoinValueText);
  WIRED(Text, styleValueText);
};

// Whether who asks is a member at once.
class GuildStyleApproval : public Component {
 public:
  void SetJoinApproval(const GuildModel& guildModel);

 private:
  void OnCreate() override;

  WIRED(Text, guildJoinApprovalIcon);
  WIRED(Text, guildJoinAutomaticApprovalIcon);
};

class GuildShipInformation : public Component {
 public:
  void Initialize(const GuildModel& guildModel);

 private:
  WIRED(SceneObject, guildShipPtObj);  // of the own guild only
  WIRED(Text, guildShipPtText);
  WIRED(Text, guildShipHPText);
};

// To the ship's two screens.
class GuildShipButtons : public Component {
  WIRED(TransitionSceneButton, customizeButton);
  WIRED(TransitionSceneButton, tradeButton);
};

// All ways from the page; those that aren't there leave no gap. Ten fill its two rows. More fit in rows of six, with
// the words a little smaller in German and French.
class GuildTopButtons : public Component {
 public:
  void SetOwnGuild(bool isOwnGuild);

  WIRED(GuildJoinRequestButton, joinRequestButtonParts);
  WIRED(GuildJoinRequestCancelButton, joinRequestCancelButtonParts);
  WIRED(GuildGuildMemberListButton, guildMemberListButton);
  WIRED(GuildTacticsDescriptionButton, tacticsDescriptionButton);
  WIRED(GuildJoinInformationButton, joinInformatonButton);
  WIRED(GuildConfigurationButton, guildConfigurationButton);
  WIRED(ShowGuildUserConfigPopupButton, personalSettingsButton);
  WIRED(GuildTitleHistoryButton, guildTitleHistoryButton);
  WIRED(GuildGvgReplayButton, guildGvgReplayButton);
  WIRED(GuildTutorialMovieListButton, gvgMovieListButton);
  WIRED(TransitionSceneButton, gvgSearchButton);
  WIRED(ShowWebViewPopupButton, guildProfileMakerButton);
};

class GuildInformation : public Component {
 public:
  virtual void Initialize(const GuildTopModel& guildTopModel);
  void SetBannerView(const std::vector<BannerDataModel>& bannerModelList);
  void SetPickupShipBannerView();
  void SetGvgMovieListButtonActive(bool isActive) {
    guildTopButtonGroupTr->gvgMovieListButton->GetObject().SetActive(isActive);
  }
  // Loads the three parts side by side, and lets the ship appear.
  Routine SetGuildShipStatus(Ptr<GuildModel> guildModel);
  const Ref<GuildShipObjectShowParts>& ShipObject() const { return shipObject; }

 protected:
  void OnCreate() override;
  void SetGuildInfomationView(const GuildModel& guild);
  void SetRequestButton(const GuildTopModel& guildTopModel, bool isOwnGuildHaveMasterAuthority);
  void SetGuildTitle(const GuildModel& guild);
  void SetGuildFlag(const GuildModel& guild);
  void SetGuildShip(const Ptr<GuildModel>& guild, bool mayChangeShip);
  Routine LoadShipPart(GuildShipPartsType type, int id);

  WIRED(Image, board);  // behind the ship, and the words on it
  WIRED(GuildShipObjectShowParts, shipObject);
  WIRED(GuildRankType, guildRankType);
  WIRED(Image, guildFlagImage);
  WIRED(ObjectPartView, objectPartView);  // the title
  WIRED(GuildBasicInformation, guildBasicInformation);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildBattleRecordValueText);
  WIRED(Text, guildRankNumValueText);
  WIRED(Text, guildMemberValueText);
  WIRED(Text, guildLanguage);
  WIRED(GuildShipInformation, guildShipInformation);
  WIRED(GuildStyleInformation, guildStyleInformation);
  WIRED(GuildStyleApproval, guildStyleApproval);

  WIRED(GuildTopButtons, guildTopButtonGroupTr);
  WIRED(GuildShipButtons, guildShipButtons);

  WIRED(GuildPickupShipBannerParts, guildPickupShipBannerParts);
  WIRED(GuildGvgBannerParts, guildGvgBannerParts);

  bool isOwnGuild{};
  PictureLoad flagLoad;
  TaskHandle shipLoad;
  std::array<TaskHandle, 3> partLoads;
};

// A member or a candidate on a row.
class GuildUserInformation : public Component {
 public:
  void SetGuildUserInformationView(const std::string& userNameValueString, int userLevelValueNum,
                                   int totalPowerValueNum, int maxHpValueNum, const std::string& recentLoginTime);

 private:
  WIRED(Text, userNameValueText);
  WIRED(Text, userLevelValueText);
  WIRED(Text, totalPowerValueText);
  WIRED_OPTIONAL(Text, maxHpValueText);
  WIRED(Text, loginValueText);
};

// The flag among the settings.
class GuildFlagPartsView : public Component {
 public:
  void Initialize(const GuildModel& guildModel, const SpritePtr& flag);
  void ShowButtonFor(const GuildModel& guildModel);  // the flag stays

 private:
  WIRED(Image, guildFlagImage);
  WIRED(Common::SelectFlagButton, guildFlagSelectButton);  // for who may change it
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildBasicInformation;
using View::Guild::GuildInformation;
using View::Guild::GuildStyleInformation;
using View::Guild::GuildUserInformation;
}  // namespace Varek
