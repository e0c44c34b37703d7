/*
 * Fills strips of banners with copies of a template and loads their pictures in the background.
 * BannersOfNow picks and sorts the rows, SetBannerView hands them to ShowPages, and each copy then
 * keeps its own destination and its own picture load. A tap on a guild banner sends the
 * destination to the screen as a popup, a web page or a scene, depending on what the text
 * contains. The featured ships take the same path, with records from the local database instead of
 * banner models.
 */
#include "game/view/guild/GuildBannerParts.h"

#include "common/data/Rdb.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/asset_bundle/guildship/GuildshipIconAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/guild_ship_customize/CustomizeViewData.h"
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Guild {

namespace {

bool Contains(const std::string& text, const char* part) { return text.find(part) != std::string::npos; }

// Makes a page of each row, the last one first.
template <class Banner, class Rows, class Fill>
void ShowPages(ScrollSnapSelector& strip, std::vector<Ref<Banner>>& banners, const Ref<Banner>& original,
               const Rows& rows, Fill fill) {
  // The old copies go first, and even for empty rows, so that a second call replaces the pages
  // instead of adding to them.
  DestroyCopies(banners);
  for (const auto& row : rows) {
    const auto banner = banners.emplace_back(AddCopy(original, strip.Content().Get()));
    // Each copy moves in front of the one before: rows A, B, C stand as C, B, A in the strip,
    // while the vector keeps A, B, C.
    banner->GetObject().SetAsFirstSibling();
    fill(*banner, row);
  }
  if (!rows.empty()) strip.InitScrollSnapSelector(static_cast<int>(banners.size()), 1, 0, 0, true);
}

void Fetch(PictureLoad& load, RoutineOf<SpritePtr> picture, const Ref<Image>& image) {
  // The callback holds its own reference to the image. A load that yields no sprite leaves the
  // picture that was there before.
  load.Start(image.Get(), std::move(picture), [image](const SpritePtr& sprite) {
    if (sprite) image->SetSprite(sprite);
  });
}

}  // namespace

void GuildTopBanner::SetBanner(const BannerDataModel& model, int userId) {
  destination = model->transitionSceneName;
  // The id goes in only where the destination mentions it and the id is positive; otherwise the
  // text is passed on as it stands.
  if (userId > 0 && Contains(destination, "userId")) destination = Format(destination, userId);
  Fetch(bannerLoad, BannerAssetLoader::LoadBannerSprite(model), banner);
}

void GuildTopBanner::OnPointerClick(const Pointer& pointer) {
  if (pointer.finger != 0 || !IsOn()) return;
  // The handlers get a copy, so the text outlives this banner's own string should a screen refill
  // the strip during the call.
  const auto to = destination;
  // The order of the tests matters: a destination that contains both "Popup" and the announcement
  // path opens as a popup, and whatever matches neither is taken for a scene.
  if (Contains(to, "Popup"))
    return Send<IPopupShowEventHandler>(Touch::Click, [&](auto& screen) { screen.OnShowPopup(to); });
  if (!Contains(to, "/web/announce/"))
    return Send<ITransitionSceneStartEventHandler>(Touch::Click,
                                                   [&](auto& screen) { screen.OnTransitionSceneStart(to); });
  Send<EventHandler::WebView::IWebViewEventHandler>(
      Touch::Click, [&](auto& screen) { screen.OnShowWebView(ScreenNames::webViewPopupName, {.url = to}); });
}

void GuildTopMedalBanner::SetMedalBanner() {
  // Japanese has its picture at hand and needs no load. Other languages fetch theirs from a bundle
  // whose name ends in the language's folder.
  if (LocalizationManager::Language() == LanguageType::JP) return banner->SetSprite(SpriteSource::Find(bannerJp));
  constexpr const char* picture = "GvgTopMedalBanner002Image";
  // Only the bundle's name is in lower case, "quarn_gvgtopmedalbanner002image_" and the folder;
  // the sprite inside is asked for with its capitals.
  const std::string bundle =
      Format("{0}_{1}_{2}", "quarn", ToLower(picture), LocalizationManager::GetLanguageFolderName());
  Fetch(bannerLoad, VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, picture), banner);
}

std::vector<BannerDataModel> GuildGvgBannerParts::BannersOfNow() {
  using enum BannerType;
  // The order of this list decides between banners of equal priority, since the sort below is
  // stable. Each type gives at most one banner, the first that is valid now.
  std::vector<BannerType> types{GvgEvent,     GvgTournamentTop, GvgTournamentMainTop,    GvgSpecialEvent,
                                GuildWebView, GuildBoxGacha,    GvgColosseumSpecialEvent};
  if (GvgLoginBonusMstModelRepository::IsOpened()) types.push_back(GvgLoginBonus);
  std::vector<BannerDataModel> banners;
  const auto valid = BannerDataModelRepository::GetBannerDataModelList(ServerTime::Now());
  for (const auto type : types)
    if (const auto found = std::ranges::find(valid, type, &BannerDataModel::Type); found != valid.end())
      banners.push_back(*found);
  std::ranges::stable_sort(banners, {}, [](const BannerDataModel& banner) { return banner->priority; });
  return banners;
}

void GuildGvgBannerParts::SetBannerView(const std::vector<BannerDataModel>& bannerModelList, int userId) {
  bannerScrollSnapSelector->GetObject().SetActive(!bannerModelList.empty());
  ShowPages(*bannerScrollSnapSelector, banners, guildTopBannerPrefab, bannerModelList,
            [userId](GuildTopBanner& banner, const BannerDataModel& row) { banner.SetBanner(row, userId); });
  medalBanner->SetMedalBanner();
}

void GuildShipPickUpBanner::SetBanner(const Data::Guild::GuildShipPickupRecord& record) {
  SetObjectId(record.guildShipSeriesMstId);
  SetObjectType(record.pickupSeriesType);
  badge->SetActive(record.pickupSeriesType == static_cast<int>(Config::GuildShipCustomize::PickupSeriesType::Reward));
  Fetch(bannerLoad, GuildshipIconAssetLoader::LoadGuildShipPickUpIconSprite(record.guildShipSeriesMstId), banner);
}

void GuildPickupShipBannerParts::SetBannerView() {
  const auto records = Rdb::Instance().GetDataSync<Data::Guild::GuildShipPickupRecord>();
  // Hiding the whole part comes before ShowPages, which still has to run without records to remove
  // the old copies.
  GetObject().SetActive(!records.empty());
  ShowPages(*bannerScrollSnapSelector, banners, guildShipPickupNanner, records,
            [](GuildShipPickUpBanner& banner, const auto& record) { banner.SetBanner(record); });
}

}  // namespace Varek::View::Guild
