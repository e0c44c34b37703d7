/*
 * Fills the profile page of a championship player from the server's record, with the written texts
 * passed through WithoutEffect. The status part gets its data first, starts with the weapons, and
 * has its scroll selector set up last.
 */
#include "game/view/voz_profile/VozProfileTopParts.h"

#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::VozProfile {

void VozProfileTopParts::SetUI(const Net::Http::Profile::GetVozVarekProfileDataRes& profile,
                               const FlagDictionary& flagDict) {
  status->SetData(profile);
  userNameValueText->SetText(WithoutEffect(profile.userName));
  commentValueText->SetText(WithoutEffect(profile.comment));
  SetWeaponData();
  guildButton->SetData(profile.vozGuildDataId, true, GuildModelRepository::GetOwn()->IsAffiliation());
  VozTournament::ShowGuildFlag(*flagImage, profile.numericCountryCode, flagDict);
  status->InitScrollSnapSelector();
}

}  // namespace Varek::View::VozProfile
