/*
 * Fills the tournament's top page from one server response. If the bracket can be shown, the
 * header and the bracket get their data; otherwise the header is hidden and the main view shows a
 * warning text. The buttons are set up in both cases, as they don't depend on the bracket.
 */
#include "game/view/voz_tournament/VozTournamentTopView.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::VozTournament {

static void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

// --- The schedule

void VozTournamentTopHeaderView::Initialize(const VozTournamentTopHeaderDataRecord& headerData) {
  constexpr float placeOfTwo = -25, heightOfTwo = 150;
  // A time that can't be read stays empty, so that no mark stands alone without a start before it.
  const auto startOf = [](const std::string& time) {
    const std::string start = GetDescriptionTime(time);
    return start.empty() ? start : start + " 〜";
  };
  Show(*this, headerData.isDisplay1);
  // The second line depends on the first: without isDisplay1 the whole header is hidden, whatever
  // isDisplay2 says.
  if (!headerData.isDisplay1) return;
  title1Text->SetText(LocalizationManager::Localize(headerData.schedule1Text1));
  schedule1Text->SetText(startOf(headerData.schedule1Text2));
  Show(*title2Text, headerData.isDisplay2);
  Show(*schedule2Text, headerData.isDisplay2);
  if (!headerData.isDisplay2) return;
  title2Text->SetText(LocalizationManager::Localize(headerData.schedule2Text1));
  schedule2Text->SetText(startOf(headerData.schedule2Text2));
  // Only two lines change the background's height and vertical place; with one it keeps what it
  // had, and its x and width are kept in both cases.
  auto& background = textGroupImageBackground->GetObject().GetTransform();
  background.SetAnchoredPosition({background.AnchoredPosition().x, placeOfTwo});
  background.SetSizeDelta({background.SizeDelta().x, heightOfTwo});
}

// The text is read as Japan's time and converted before it is formatted, so the date may differ
// from the one in the data.
std::string VozTournamentTopHeaderView::GetDescriptionTime(const std::string& timeStr) {
  const auto time = DateTime::Parse(timeStr);
  if (!time) return {};
  const auto format = DateUtil::GetFullDateFormat(LocalizationManager::Language()) + " HH:mm";
  return ServerTime::GetConvertTimeFromJst(*time).ToString(format);
}

// --- The buttons

void VozTournamentTopEventButtonView::Initialize(const VozTournamentTopEventButtonData& data) {
  // Badges follow flags of their own and aren't derived from those of their buttons.
  Show(*replayButton, data.isShowReplayButton);
  Show(*replayBadgeImage, data.isShowReplayButtonBadge);
  Show(*bookieButton, data.isShowBookieButton);
  Show(*bookieBadgeImage, data.isShowBookieButtonBadge);
  Show(*miniBannerButton, data.isShowMiniBanner);
  Show(*miniBannerImage, data.isShowMiniBanner);
  // Without a banner no picture is requested, so its names are not used.
  if (!data.isShowMiniBanner) return;
  bannerLoad.Start(this,
                   BannerAssetLoader::LoadBannerSprite(data.miniBannerAssetBundleName, data.miniBannerRessourceName),
                   miniBannerImage);
}

// --- All of it

void VozTournamentTopView::Initialize(const GetVozTournamentTopRes& res, const FlagDictionary& flagDict) {
  const auto& data = res.vozTournamentData;
  const bool hasBracket = data.tournamentData.IsCanShowTournament();
  if (hasBracket) {
    headerView->Initialize(data.headerData);
    mainView->Initialize(data.tournamentData, flagDict);
  } else {
    Show(*headerView, false);
    mainView->InitializeNoTournamentView(data.tournamentData);
  }
  eventButtonView->Initialize(data.eventButtonData);
}

}  // namespace Varek::View::VozTournament
