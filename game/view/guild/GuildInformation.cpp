/*
 * Fills the page of a guild, and the smaller blocks that it is made of, from the guild's models.
 * GuildInformation::Initialize first notes whether the guild is the player's own, then lets each
 * block write its texts and decides which buttons show. The flag and the ship arrive later through
 * background loads, which a new Initialize starts afresh. The banners come by separate calls after
 * Initialize, because the featured ships depend on the ownership noted there.
 */
#include "game/view/guild/GuildInformation.h"

#include "engine/data/Text.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/asset_bundle/guildship/GuildshipAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

namespace {

constexpr TextKey place{51167}, level{19597};

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

// The choice of that number; empty for one that the configuration lacks.
template <class T>
T At(const std::vector<T>& choices, int index) {
  // A choice that is out of range becomes a default value instead of a bad access: an empty string
  // for texts, 0 for numbers. With three choices, index 3 and index -1 both end up there.
  return index >= 0 && index < std::ssize(choices) ? choices[index] : T();
}

// Several screens share these blocks and not all of them have every text, so one that isn't wired
// is skipped.
void SetWords(const WiredOptional<Text>& text, const char* words) {
  if (text) text->SetText(Words(words));
}

void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

bool HasShips() { return ContentsBlocker::Instance().IsContentAvailable("GuildShipCustomize"); }

}  // namespace

// --- Blocks

void GuildBasicInformation::Initialize(const GuildModel& guildModel) {
  const auto& guild = guildModel.GuildDataModel();
  guildNameValueText->SetText(WithoutEffect(guild.GuildName()));
  guildDescriptionValueText->SetText(WithoutEffect(guild.guildDescription));
  constexpr const char* time = "HH:mm";
  // The second time is the last second of the battle, so one more second gives the round hour:
  // 12:59:59 is shown as 13:00. Without it the text would read 12:59.
  gvgTimeTypeValueText->SetText(guildModel.GetBattleTimeOfGvgFirstTimetable(true).ToString(time) + "~" +
                                guildModel.GetBattleTimeOfGvgFirstTimetable(false).AddSeconds(1).ToString(time));
  SetWords(gvgIsPublishedValueText, guild.isPublished ? "公表OK" : "公表NG");
  SetWords(gvgIsStreamingValueText, guild.isStreaming ? "配信用" : "通常");
  if (gvgIsRecordingValueText) {
    gvgIsRecordingValueText->SetText(guild.isRecording ? "ON" : "OFF");
    // The text is filled even while recording is blocked, and just isn't shown then.
    Show(*gvgIsRecordingValueText,
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord));
  }
  if (permissionOkIconImageObj) Show(*permissionOkIconImageObj, guild.isStreamingPermission);
  if (basicConfigurationButton) Show(*basicConfigurationButton, guildModel.HaveAuthority());
}

void GuildStyleInformation::SetSubScriptionConfigurationView(const GuildModel& guildModel) {
  const auto& guild = guildModel.GuildDataModel();
  const auto& config = GuildModel::GuildConfigModel();
  subScriptionActionTypeValueText->SetText(
      Join(GuildModel::GetTypeTextList(guild.subscriptionActionType, config.SubscriptionActionTypeList()), "/"));
  // The number is grouped before it goes in, so 1500000 arrives as the text "1,500,000". A type
  // that the configuration lacks gives 0 here, while the two lines below give an empty text.
  gvgPowerValueText->SetText(
      Format(Words("{0:#,0}以上"), Grouped(At(config.SubscriptionPowerTypeList(), guild.subscriptionPowerType))));
  gvgJoinValueText->SetText(At(config.SubscriptionGvgJoinTypeList(), guild.subscriptionGvgJoinType));
  styleValueText->SetText(At(config.SubscriptionStyleTypeList(), guild.subscriptionStyleType));
}

// Neither icon shows until SetJoinApproval knows the guild; from then on exactly one does.
void GuildStyleApproval::OnCreate() {
  Show(*guildJoinApprovalIcon, false);
  Show(*guildJoinAutomaticApprovalIcon, false);
}

void GuildStyleApproval::SetJoinApproval(const GuildModel& guildModel) {
  const bool isAutomatic = guildModel.GuildDataModel().IsAutoJoinAccept();
  Show(*guildJoinApprovalIcon, !isAutomatic);
  Show(*guildJoinAutomaticApprovalIcon, isAutomatic);
}

void GuildShipInformation::Initialize(const GuildModel& guildModel) {
  guildShipPtObj->SetActive(guildModel.IsOwnGuild());
  Show(*guildShipPtText, guildModel.IsOwnGuild());
  // The points are written for other guilds as well, but their text is hidden by the line above.
  guildShipPtText->SetText(Grouped(guildModel.GuildShipPt()));
  guildShipHPText->SetText(Grouped(guildModel.GuildDataModel().TotalSiegeHp()));
}

void GuildUserInformation::SetGuildUserInformationView(const std::string& userNameValueString, int userLevelValueNum,
                                                       int totalPowerValueNum, int maxHpValueNum,
                                                       const std::string& recentLoginTime) {
  userNameValueText->SetText(WithoutEffect(userNameValueString));
  userLevelValueText->SetText(level() + "." + std::to_string(userLevelValueNum));
  totalPowerValueText->SetText(Grouped(totalPowerValueNum));
  if (maxHpValueText) maxHpValueText->SetText(Grouped(maxHpValueNum));
  // A time that starts with "Server/" is a key to be translated; anything else is already fit to
  // read and shown unchanged.
  loginValueText->SetText(recentLoginTime.starts_with("Server/") ? LocalizationManager::LocalizeServer(recentLoginTime)
                                                                 : recentLoginTime);
}

void GuildFlagPartsView::Initialize(const GuildModel& guildModel, const SpritePtr& flag) {
  if (flag) guildFlagImage->SetSprite(flag);
  // Without a flag the image is hidden, which also keeps the sprite of an earlier guild from
  // showing.
  Show(*guildFlagImage, flag != nullptr);
  ShowButtonFor(guildModel);
}

// Stands apart from Initialize so that a change of the player's rights can be applied without
// having the flag at hand.
void GuildFlagPartsView::ShowButtonFor(const GuildModel& guildModel) {
  Show(*guildFlagSelectButton, guildModel.HaveAuthority());
}

// --- The page

// Beside the large ship nothing else shows.
void GuildInformation::OnCreate() {
  // Gathers the direct children other than the ship, so that the ship's part has their canvas
  // groups as its targets. The list is added to and not cleared, so this must run once for a page.
  for (SceneObject* const part : GetObject().Children())
    if (part != &shipObject->GetObject()) shipObject->targetCanvas.push_back(part->NeedComponent<CanvasGroup>());
}

void GuildInformation::Initialize(const GuildTopModel& guildTopModel) {
  const auto& guild = guildTopModel.guildModel;
  // Two guilds are in play: the one on the page, and the player's own, whose rights decide about
  // requests and changes to the ship.
  const auto own = GuildModelRepository::GetOwn();
  // Has to come before the steps below, since SetRequestButton, SetGuildShip and later
  // SetPickupShipBannerView read it.
  isOwnGuild = guild->IsOwnGuild();
  guildBasicInformation->Initialize(*guild);
  guildStyleInformation->SetSubScriptionConfigurationView(*guild);
  guildStyleApproval->SetJoinApproval(*guild);
  guildRankType->SetGuildRankView(guild->GuildDataModel().guildRank);
  SetGuildInfomationView(*guild);
  // Sets the visibility of the whole group at once, so the finer rules for single buttons must
  // follow. In the other order it would bring back the join information for members without
  // authority, and hide the request on another guild's page.
  guildTopButtonGroupTr->SetOwnGuild(isOwnGuild);
  Show(*guildTopButtonGroupTr->joinInformatonButton, guild->HaveAuthority());
  SetRequestButton(guildTopModel, own->HaveMasterAuthority());
  SetGuildTitle(*guild);
  SetGuildFlag(*guild);
  SetGuildShip(guild, own->HaveGuildShipCustomizeAuthority());
}

void GuildInformation::SetGuildInfomationView(const GuildModel& guild) {
  const auto& data = guild.GuildDataModel();
  guildLevelValueText->SetText(std::to_string(data.guildLevel));
  guildBattleRecordValueText->SetText(
      Format(Words("{0:#,0}勝 {1:#,0}敗"), Grouped(data.gvgWin), Grouped(data.gvgLose)));
  // A ranking below 1 means that there is none, and shows as "-". A ranking of 1234 is grouped to
  // "1,234" before it is put into words.
  guildRankNumValueText->SetText(data.ranking < 1 ? "-" : place(Grouped(data.ranking)));
  guildMemberValueText->SetText(Format("{0}/{1}", data.joinMember, GuildModel::GuildConfigModel().maxGuildDataNum));
  guildLanguage->SetText(
      LanguageUserCodeData::GetLanguageUserCodeName(static_cast<LanguageUserCode>(data.guildLanguageUserCode), true));
}

// Of another guild only the members are shown.
void GuildTopButtons::SetOwnGuild(bool isOwnGuild) {
  // Goes by the children of the scene and not by the wired members, so a button that is added to
  // the group follows the same rule without a change here.
  for (SceneObject* button : GetObject().Children())
    button->SetActive(isOwnGuild || button == &guildMemberListButton->GetObject());
}

// A master's own guild would be dissolved first, so there is nothing of theirs to withdraw.
void GuildInformation::SetRequestButton(const GuildTopModel& guildTopModel, bool isOwnGuildHaveMasterAuthority) {
  const auto& guild = guildTopModel.guildModel;
  const bool mayAsk = !isOwnGuild && guildTopModel.miniTutorialModel.HasGuildReleased();
  const bool hasAsked = !isOwnGuildHaveMasterAuthority && guild->ApplyingType() == ApplyingType::Join;
  // The tie holds references, so these are names for the wired buttons and not copies of them.
  const auto& [ask, withdraw] =
      std::tie(guildTopButtonGroupTr->joinRequestButtonParts, guildTopButtonGroupTr->joinRequestCancelButtonParts);
  ask->SetGuildModel(guild);
  withdraw->SetGuildModel(guild);
  // At most one of the two shows. On another guild's page, once guilds are released, it is the
  // request, or its withdrawal after asking; on the player's own page it is neither.
  Show(*ask, mayAsk && !hasAsked);
  Show(*withdraw, mayAsk && hasAsked);
}

void GuildInformation::SetGuildTitle(const GuildModel& guild) {
  constexpr int titles = static_cast<int>(ObjectType::typeGuildTitle);
  Show(*objectPartView, guild.IsSetTitle());
  // The view of an earlier title is destroyed here, and the return keeps the lines below from
  // reading a title that isn't set.
  if (!guild.IsSetTitle()) return objectPartView->DestroyInstanceView();
  objectPartView->SetData(titles, guild.GuildTitleMstModel()->guildTitleMstId, 0);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
}

void GuildInformation::SetGuildFlag(const GuildModel& guild) {
  // Hidden until the load ends, so that the flag of the guild before doesn't stand beside the new
  // name. If no sprite comes, it stays hidden.
  Show(*guildFlagImage, false);
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(guild.GuildDataModel().guildCountryCode),
                 [this](const SpritePtr& flag) {
                   if (flag) guildFlagImage->SetSprite(flag);
                   Show(*guildFlagImage, flag != nullptr);
                 });
}

void GuildInformation::SetGuildShip(const Ptr<GuildModel>& guild, bool mayChangeShip) {
  const bool hasShips = HasShips();
  Show(*guildShipInformation, hasShips);
  // This can only hide the featured ships. They appear through SetPickupShipBannerView, once there
  // are records to show.
  if (!hasShips || !isOwnGuild) Show(*guildPickupShipBannerParts, false);
  Show(*guildShipButtons, hasShips && isOwnGuild && mayChangeShip);
  Show(*shipObject, hasShips);
  // The load of the guild before is stopped even when ships are blocked, since it would otherwise
  // go on and fade in a ship on a page that has none.
  std::exchange(shipLoad, {}).Stop();
  if (!hasShips) return;
  guildShipInformation->Initialize(*guild);
  shipLoad = StartTask(SetGuildShipStatus(guild));
}

// Takes the pointer by value, because the routine goes on after its caller has returned and needs
// the model to stay alive while it waits.
Routine GuildInformation::SetGuildShipStatus(Ptr<GuildModel> guildModel) {
  using enum GuildShipPartsType;
  // Stopping the outer routine isn't relied on for the parts: each has its own handle and could
  // still put an old texture on the new ship.
  for (TaskHandle& load : partLoads) std::exchange(load, {}).Stop();  // of the ship before
  partLoads = {StartTask(LoadShipPart(Roof, guildModel->ShipPartsRoofMstId())),
               StartTask(LoadShipPart(Body, guildModel->ShipPartsBodyMstId())),
               StartTask(LoadShipPart(Attached, guildModel->ShipPartsAttachedMstId()))};
  // All three are already running, so the wait is about as long as the slowest of them, not the
  // sum. The fade comes after the loop so that the ship doesn't appear with parts missing.
  for (const TaskHandle& load : partLoads) co_await load;
  shipObject->FadeGuildShip(GuildShipFadeType::FadeIn);
}

Routine GuildInformation::LoadShipPart(GuildShipPartsType type, int id) {
  const auto texture = co_await GuildshipAssetLoader::LoadGuildshipPartsTexture(type, id);
  // Each texture is set as soon as it is there, in whatever order the parts arrive.
  shipObject->SetGuildShipTexture(type, GuildShipPartsMstModelRepository::GetByGuildShipPartsMstId(id), texture);
}

void GuildInformation::SetBannerView(const std::vector<BannerDataModel>& bannerModelList) {
  // The id is that of the player who looks at the page, also on the page of another guild, so the
  // links lead to the player's own data.
  guildGvgBannerParts->SetBannerView(bannerModelList, UserModelRepository::GetOwn()->userId);
}

void GuildInformation::SetPickupShipBannerView() {
  // Does nothing for another guild, where SetGuildShip has already hidden the part. Before
  // Initialize the flag is false, and a call would have no effect.
  if (isOwnGuild) guildPickupShipBannerParts->SetBannerView();
}

}  // namespace Varek::View::Guild
