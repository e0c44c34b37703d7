/*
 * Fills one card from a guild model: master, emblem, texts, buttons and the icon for how joining
 * works. Initialize() stores the model first and the other steps read it from there, so none of
 * them may run before it. The flag is the one piece that comes later, from a load that ends in a
 * callback. The card doesn't follow the model by itself; after a change of the application it
 * needs another Initialize().
 */
#include "game/view/guild/NotAffiliationGuildInformation.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

static constexpr TextKey place{51167};

static void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

void NotAffiliationGuildInformation::Initialize(Ptr<GuildModel> guild, bool isOwnGuildHaveMasterAuthority) {
  guildModel = std::move(guild);
  jobParts->Initialize(guildModel->GetMasterCharacterModel(), false);
  jobParts->SetGuildMasterView();
  // The emblem goes by guildRank; the place in the ranking is another number, guild.ranking, and
  // is written as text further down.
  guildRankType->SetGuildRankView(guildModel->GuildDataModel().guildRank);
  SetGuildFlagImage(guildModel->GuildDataModel().guildCountryCode);
  SetGuildInfomationView();
  SetGuildButtonView(isOwnGuildHaveMasterAuthority);
  SetRequestIconView();
}

// The card may have shown another guild before.
void NotAffiliationGuildInformation::SetGuildFlagImage(int guildCountryCode) {
  // Layouts without a flag image skip the load altogether.
  if (!guildFlagImage) return;
  Show(*guildFlagImage, false);
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(guildCountryCode), [this](const SpritePtr& flag) {
    if (flag) guildFlagImage->SetSprite(flag);
    // A load that brings no flag leaves the image hidden, so the former guild's flag doesn't come
    // back.
    Show(*guildFlagImage, flag != nullptr);
  });
}

void NotAffiliationGuildInformation::SetGuildInfomationView() {
  const auto& guild = guildModel->GuildDataModel();
  SetGuildNameView(WithoutEffect(guild.GuildName()));
  guildLevelValueText->SetText(LocalizationManager::LocalizeScript("Lv.") + std::to_string(guild.guildLevel));
  guildMasterValueText->SetText(WithoutEffect(guild.masterName));
  if (guildGvgTimeValueText)
    guildGvgTimeValueText->SetText(guildModel->GetBattleTimeOfGvgFirstTimetable(true).ToString("HH:mm"));
  // Places count from 1. A ranking of 0 or less gets the fixed text, while 1234 is written with
  // its comma and put into the wording for a place.
  guildRankNumValueText->SetText(guild.ranking < 1 ? GuildDefine::rankingZeroText
                                                   : place(ToStringExtand::ToStringWithComma(guild.ranking)));
  guildMemberValueText->SetText(Format("{0}/{1}", guild.joinMember, guildModel->GuildConfigModel().maxGuildDataNum));
  guildCommentValueText->SetText(WithoutEffect(guild.SubscriptionComment()));
}

// A master has nothing to withdraw: their own guild would be dissolved first.
void NotAffiliationGuildInformation::SetGuildButtonView(bool isOwnGuildHaveMasterAuthority) {
  // One of the two buttons is shown, never both. For a master the request button stays even if the
  // model says that they have applied.
  const bool hasAsked = !isOwnGuildHaveMasterAuthority && IsRequested();
  Show(*joinRequestButton, !hasAsked);
  Show(*joinRequestCancelButton, hasAsked);
  guildInformationButton->SetData(guildModel->GuildDataModel().guildDataId);
  joinRequestButton->SetGuildModel(guildModel);
  joinRequestCancelButton->SetGuildModel(guildModel);
}

// Exactly one of the three icons is shown: an application already made comes before the guild's
// way of accepting, which matters only while there is none.
void NotAffiliationGuildInformation::SetRequestIconView() {
  const bool isAutomatic = guildModel->GuildDataModel().IsAutoJoinAccept();
  Show(*guildJoinRequestIcon, IsRequested());
  Show(*guildJoinApprovalIcon, !IsRequested() && !isAutomatic);
  Show(*guildJoinAutomaticApprovalIcon, !IsRequested() && isAutomatic);
}

}  // namespace Varek::View::Guild
