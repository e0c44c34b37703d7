#pragma once
#include "game/view/guild/NotAffiliationGuildInformation.h"

namespace Varek::View::Guild {

class GuildShowNextRecommendGuildButton
    : public ClickButton<&INotAffiliationGuildEventHandler::OnClickShowNextRecommendGuildButton> {};

// What players without a guild see: the one that they have asked, or one that is recommended to them.
class NotAffiliationGuildParts : public Component {
 public:
  void Initialize(bool isApplying) { SwitchView(isApplying); }
  void SwitchView(bool isApplying);
  // The picture that tells what guilds are. None: the one that is built in, which is Japanese.
  void SetGuildInfomationImage(const SpritePtr& sprite);
  // Without a guild there is no card.
  void SetGuildInformationView(const Ptr<GuildModel>& guildModel, bool isOwnGuildHaveMasterAuthority);

 private:
  void OnCreate() override { informationSprite = infomationImage->Sprite(); }

  WIRED(Image, infomationImage);
  WIRED(Text, recommendedGuildHeadingTextImage);
  WIRED(Text, joinRequestHeadingTextImage);
  WIRED(Text, recommendedGuildGuide);
  WIRED(Text, joinRequestGuildGuide);
  WIRED(NotAffiliationGuildInformation, notAffiliationGuildInformation);
  WIRED(GuildShowNextRecommendGuildButton, viewOtherGuildButton);
  SpritePtr informationSprite;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::NotAffiliationGuildParts;
}
