/*
 * Fills the top screen of the raids from a single server response. GveTopView::SetUi reads the
 * event's status, shows the part for the time before, during or after the event, and fills just
 * that part. Whether the player has a guild is asked through HasGuild throughout, and it decides
 * between the invitation to join and the guild's own figures and buttons.
 */
#include "game/view/gve_out_battle/GveTopView.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::GveEventStatus;

namespace {

// A guildDataId of 0 means that the player is in no guild.
bool HasGuild(const GetEventTopRes& event) { return event.guildInfo.guildDataId > 0; }

void Show(GveScoreParts& parts, const GetEventTopRes& event) {
  // The fields are bound by position, so the order of the names has to follow the order of the
  // members in guildInfo.
  const auto& [id, name, score, items] = event.guildInfo;
  parts.SetUi(name, score.totalScore, score.highScore, score.guildRanking);
}

}  // namespace

void SummonTopButton::SetData(SummonButtonStatus value, bool hasGuild) {
  status = value;
  isJoinedGuild = hasGuild;
  lockParts->GetObject().SetActive(status == SummonButtonStatus::locked);
  summoningParts->SetActive(status == SummonButtonStatus::bossExist);
  // A locked button has both the lock and the cover, guild or not. An unlocked one gets the cover
  // alone when the player has no guild, and neither when there is one.
  disableObj->GetObject().SetActive(status == SummonButtonStatus::locked || !isJoinedGuild);
}

void GveStatusParts::SetUi(const GetEventTopRes& event) {
  Show(*gveScoreParts, event);
  itemNum->SetText(ToStringExtand::ToStringWithComma(event.guildInfo.itemInfo.guildItemNum));
}

void GveTopView::BeforeEventParts::SetUi(const GetEventTopRes& event) {
  bannerLoad.Start(this, VarekAssetLoader::LoadSpriteFromAssetBundle(event.assetBundleName, event.resourceName),
                   [this](const SpritePtr& sprite) {
                     // The banner is switched on only once its picture is there. When loading
                     // brings none, the image stays as it was.
                     if (!sprite) return;
                     banner->SetSprite(sprite);
                     banner->GetObject().SetActive(true);
                   });
  joinGuildPartsBeforeEvent->GetObject().SetActive(!HasGuild(event));
}

void GveTopView::InEventParts::SetUi(const GetEventTopRes& event) {
  joinGuildPartsInEvent->GetObject().SetActive(!HasGuild(event));
  // The opposite of the line above, so either the invitation or the guild's status is seen, never
  // both.
  statusParts->GetObject().SetActive(HasGuild(event));
  statusParts->SetUi(event);
  gveCollectionAreaButton->SetIsJoinedGuild(HasGuild(event));
  summonTopButton->SetData(static_cast<SummonButtonStatus>(event.summonButtonStatus), HasGuild(event));
}

void GveTopView::SetUi(const GetEventTopRes& event) {
  const auto status = static_cast<GveEventStatus>(event.eventStatus);
  duration->SetText(LocalizationManager::LocalizeScript("開催期間：") + event.openPeriod.Text());
  // Counts the time after the event too, so the histories can still be opened once it is over.
  const bool hasBegun = status != GveEventStatus::beforeEvent;
  gveBattleHistoryButton->GetObject().SetActive(hasBegun);
  gveBattleHistoryButton->SetIsJoinedGuild(HasGuild(event));
  // Without a guild this button is gone, while the battle history above stays visible but covered.
  summonHistoryButton->GetObject().SetActive(hasBegun && HasGuild(event));

  beforeEventParts->GetObject().SetActive(!hasBegun);
  inEventParts->GetObject().SetActive(status == GveEventStatus::InEvent);
  gveScorePartsAfterEvent->GetObject().SetActive(status == GveEventStatus::afterEvent);
  // Only the part for the current status is filled, so the banner, for example, is loaded just
  // before the event. A status that is none of the three leaves all three parts hidden.
  if (!hasBegun) beforeEventParts->SetUi(event);
  if (status == GveEventStatus::InEvent) inEventParts->SetUi(event);
  if (status == GveEventStatus::afterEvent) Show(*gveScorePartsAfterEvent, event);
}

}  // namespace Varek::View::GveOutBattle
