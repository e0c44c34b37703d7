#pragma once
#include "game/event_handler/common/FlagChoice.h"
#include "game/net/profile/ProfileRecords.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/profile/ProfileStatusParts.h"

namespace Varek::View::VozProfile {

// The profile of a player of the championship. There is nothing to do with them but to look at their guild.
class VozProfileTopParts : public Component {
 public:
  void SetUI(const Net::Http::Profile::GetVozVarekProfileDataRes& profile, const FlagDictionary& flagDict);
  bool SetWeaponData() { return status->SetWeaponData(); }
  bool SetNightmareData() { return status->SetNightmareData(); }

 private:
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Image, flagImage);
  WIRED(Text, userNameValueText);
  WIRED(ProfileStatusParts, status);
  WIRED(Text, commentValueText);
  WIRED(ProfileGuildButton, guildButton);
};

}  // namespace Varek::View::VozProfile
