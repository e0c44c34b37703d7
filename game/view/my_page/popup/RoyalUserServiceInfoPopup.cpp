/*
 * Lists the passes a player holds, one row each, in a popup that shrinks to fit. InitialData::Of
 * picks the held passes out of the home response, SetData hands each to a RoyalUserInfo row, and
 * the row builds its texts with its static helpers. The map orders the rows by the value of
 * RoyalUserType.
 */
#include "game/view/my_page/popup/RoyalUserServiceInfoPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::MyPage {

PREFAB("Popup/Mypage/RoyalUserServiceInfoPopupParts", RoyalUserServiceInfoPopup);

namespace {

constexpr TextKey serviceName{22658}, passName{51636}, careerLabel{51027}, dayText{50918}, validLabel{22828},
    untilText{50919};

// The colour is rich text markup inside the string, so only the count or date stands out from its
// label.
std::string Stressed(const std::string& text) { return Format("<color=#B63A0F>{0}</color>", text); }

}  // namespace

void RoyalUserInfo::Initialize(RoyalUserType royalUserType, const RoyalUserServiceInfo& royalUserServiceInfo) {
  itemImage->SetSprite(LocalImageAssetProvider::GetRoyalUserImage(static_cast<int>(royalUserType)));
  itemNameText->SetText(GetNameText(royalUserType));
  careerCountText->SetText(GetCareerText(royalUserServiceInfo.careerCount));
  validTimeText->SetText(GetValidTimeText(royalUserServiceInfo.endTime));
  serviceMessageText->SetText(LocalizationManager::LocalizeServer(royalUserServiceInfo.serviceMessage));
}

// The second and fourth types share one name. None, or a value without a case, gives an empty
// name.
std::string RoyalUserInfo::GetNameText(RoyalUserType type) {
  switch (type) {
    case RoyalUserType::First: return serviceName();
    case RoyalUserType::Second:
    case RoyalUserType::Fourth: return passName();
    case RoyalUserType::Gold: return LocalizationManager::Localize(0, "ゴールドロイヤルユーザーサービス");
    case RoyalUserType::None: break;
  }
  return "";
}

std::string RoyalUserInfo::GetCareerText(int careerCount) { return careerLabel() + Stressed(dayText(careerCount)); }

std::string RoyalUserInfo::GetValidTimeText(int64_t endTime) {
  // The Unix time becomes Japan time first, because the second conversion expects its input in
  // Japan time.
  const DateTime end = ServerTime::GetConvertTimeFromJst(ServerTime::GetConvertTimeFromUnixToJst(endTime));
  return validLabel() + Stressed(untilText(end.Month(), end.Day(), end.Hour(), end.Minute()));
}

RoyalUserServiceInfoPopup::InitialData RoyalUserServiceInfoPopup::InitialData::Of(const GetMyPageInfoRes& home) {
  InitialData held;
  for (const auto& [type, service] : {std::pair{RoyalUserType::First, home.royalUserService},
                                      {RoyalUserType::Second, home.royalUserService2},
                                      {RoyalUserType::Fourth, home.royalUserService4}})
    if (service && service->isRoyalUser) held.royalUserServiceInfos[type] = *service;
  return held;
}

bool RoyalUserServiceInfoPopup::SetData(const BaseInitialData& data) {
  const auto* held = data.As<InitialData>();
  // With no pass held, the data is refused before any row is touched.
  if (!held || held->royalUserServiceInfos.empty()) return false;
  auto row = royalUserInfos.begin();
  for (const auto& [type, service] : held->royalUserServiceInfos)
    if (row != royalUserInfos.end()) (*row++)->Initialize(type, service);
  for (Transform& frame = GetObject().GetTransform(); row != royalUserInfos.end(); ++row) {
    (*row)->GetObject().SetActive(false);
    // Each unused row takes its height off the frame. With one pass and three rows, two are hidden
    // and the frame loses twice rowHeight.
    frame.SetSize(frame.Size() - Vector2{0, rowHeight});
  }
  return true;
}

}  // namespace Varek::View::MyPage
