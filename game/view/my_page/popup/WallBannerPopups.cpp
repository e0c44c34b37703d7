/*
 * Shows a banner as a popup and records, when it goes, until when it should stay away. The base
 * SetData keeps the banner and starts its picture, then lets the subclass's Fill set words and
 * buttons. Fill or its toggle sets staysAway, and OnDestroy turns that into a stored time for each
 * banner id.
 */
#include "game/view/my_page/popup/WallBannerPopups.h"

#include "common/core/SoundEventTrigger.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/config/SceneType.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::MyPage {

PREFAB("Popup/Mypage/WallBannerPopup", WallBannerPopup);
PREFAB("Popup/Mypage/HomeRewardWallBannerPopup", HomeRewardWallBannerPopup);

namespace {

constexpr TextKey periodLabel{20358}, openLabel{51218}, periodText{51274}, toSettings{51658};
constexpr int followBootText = 15696;

// Start and end are converted from Japan time. Only the end shows its time of day.
std::string PeriodOf(const WallBannerText& text) {
  const DateTime start = ServerTime::GetConvertTimeFromJst(text.startTime),
                 end = ServerTime::GetConvertTimeFromJst(text.endTime);
  return periodText(start.Year(), start.ToString("MM"), start.ToString("dd"), end.Year(), end.ToString("MM"),
                    end.ToString("dd"), end.ToString("HH:mm"));
}

// The two comeback options show a period built from the dates. Any other option shows the banner's
// own text.
std::string WordsOf(const WallBannerText& text) {
  switch (static_cast<BannerOptionType>(text.optionType)) {
    case BannerOptionType::ComeBackMission: return periodLabel() + "：" + PeriodOf(text);
    case BannerOptionType::ComeBackUser: return openLabel() + PeriodOf(text);
    default: return text.text;
  }
}

}  // namespace

bool BaseWallBannerPopup::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitialData>();
  if (!shown || !shown->bannerDataModel) return false;
  bannerDataModel = shown->bannerDataModel;
  refreshTime = shown->refreshTime;
  pictureLoad.Start(this, BannerAssetLoader::LoadWallBannerSprite(bannerDataModel), bannerImage);
  wallBannerButton->SetBannerDataModel(bannerDataModel);
  Fill(*shown);
  return true;
}

void BaseWallBannerPopup::OnDestroy() {
  // Without a banner, as when SetData refused its data, there is nothing to record.
  if (!bannerDataModel) return;
  auto status = StoredValueBase::GetValue<WallBannerStatusValue>();
  if (staysAway) {
    const DateTime now = ServerTime::JstNow();
    // The next refresh hour in Japan. With refresh at 5, closing at 14:00 on the 3rd gives 5:00 on
    // the 4th, while closing at 3:00 on the 3rd gives 5:00 that same day.
    status.dontShowTodayDic[bannerDataModel->bannerMstId] =
        now.Date().AddDays(now.Hour() >= refreshTime ? 1 : 0).AddHours(refreshTime);
  } else if (!status.dontShowTodayDic.erase(bannerDataModel->bannerMstId)) {
    return;
  }
  StoredValueBase::SetValue(status);
}

void WallBannerPopup::Fill(const InitialData& data) {
  const BannerType type = data.bannerDataModel.Type();
  // These two banners ask for a device setting. They get their own button label and no toggle, so
  // staysAway remains false for them.
  const bool isReminder = type == BannerType::PushNotificationSetup || type == BannerType::IdfaSetup;
  const std::string& target = data.bannerDataModel->transitionSceneName;
  if (type == BannerType::WallBanner && ValueOf<SceneType>(target)) Log::Debug("{}", target);
  onceShowedList.push_back(data.bannerDataModel->bannerMstId);
  // The picture is a button as well and needs the same banner as the labelled one.
  pictureButton->SetBannerDataModel(data.bannerDataModel);
  wallBannerButton->SetLabel(isReminder ? toSettings()
                                        : LocalizationManager::LocalizeBoot(followBootText).value_or(""));
  wallBannerText->SetText(WordsOf(data.text));
  dontShowTodayToggle->GetObject().SetActive(!isReminder);
  dontShowTodayToggle->onValueChanged.Add([this](bool isOn) { staysAway = isOn; });
}

void WallBannerHomeRewardView::OnStart() {
  newEffectMove->SetBool("isOpen", true);
  SoundEventTrigger::Play(CommonSeType::SeGachaSRarityPopup);
}

void HomeRewardWallBannerPopup::Fill(const InitialData& data) {
  // There is no toggle here: once shown, this popup always records that it stays away until the
  // next refresh.
  staysAway = true;
  wallBannerText->SetText(data.text.text);
  // Only a banner that leads to "Announce" keeps both buttons. Otherwise the close button moves to
  // x 0 and stands alone.
  if (data.bannerDataModel->transitionSceneName == "Announce") return;
  wallBannerButton->GetObject().SetActive(false);
  Transform& alone = closeButton->GetObject().GetTransform();
  alone.SetAnchoredPosition({0, alone.AnchoredPosition().y});
}

}  // namespace Varek::View::MyPage
