#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/banner/BannerDataModel.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Gacha {

class GachaBannerButton : public BaseButton<IGachaEventHandler> {
 public:
  Ref<GachaBannerView> gachaBannerView;  // none: the one around the button

 protected:
  void OnCreate() override;

 private:
  void Execute(IGachaEventHandler& controller) override { controller.OnGachaBannerClick(gachaBannerView); }
};

// What a banner shows. It goes while a copy of it leads over to the next page.
struct GachaBannerContent : Component {
  WIRED(Image, bannerImageSprite);
  WIRED(GachaBannerButton, bannerButton);
  WIRED(Text, greyoutText);
  WIRED(Image, freeGachaBadge);
  WIRED(Image, gachaConductionNaviCursor);
};

// Leads to a gacha, or to a list of further banners. It knows whether there is anything to draw now; without, it turns
// grey and says why, or counts down to the next day's draw.
class GachaBannerView : public Component {
 public:
  using Group = GachaContext::GachaGroup;
  using SeriesList = std::vector<Ptr<Varek::GachaSeriesModel>>;

  struct GachaBannerDataStruct {
    Ptr<GachaModel> gachaModel;
    Ptr<Varek::GachaSeriesModel> gachaSeriesModel;
    Varek::GachaMstModel gachaMstModel;
    Varek::BannerDataModel bannerDataModel;
  };

  void SetUI(const GachaBannerDataStruct& gachaBannerDataStruct);
  void SetStepupUI(const GachaModel& gachaModel, Group gachaGroup);
  void SetBeginnerUI(const Varek::BannerDataModel& bannerDataModel, const GachaModel& gachaModel,
                     SeriesList seriesModelList, Group group);
  void SetRecycleUI(const Varek::BannerDataModel& bannerDataModel, const GachaModel& gachaModel,
                    SeriesList seriesModelList, Group group);
  void SetLoopUI(const GachaModel& gachaModel);
  void SetComebackUI(const GachaBannerDataStruct& gachaBannerDataStruct);
  void SetBannerImage(const SpritePtr& sprite, const Varek::BannerDataModel& bannerDataModel);  // once it has loaded
  void SetCanDrawView();  // as things stand now; who changes the list calls it
  void StopRemainingTimeCoroutine() { std::exchange(remainingTimeCoroutine, {}).Stop(); }

  const SpritePtr& BannerImageSprite() const { return childObject->bannerImageSprite->Sprite(); }
  SceneObject& ChildObject() const { return childObject->GetObject(); }
  int Priority() const { return priority; }
  DateTime GachaStartTime() const { return gachaStartTime; }
  DateTime GachaEndTime() const { return gachaEndTime; }
  Group GachaGroup() const { return gachaGroup; }
  void SetGachaGroup(Group value) { gachaGroup = value; }
  const Varek::GachaMstModel& GachaMstModel() const { return gachaMstModel; }                // or none
  const Ptr<Varek::GachaSeriesModel>& GachaSeriesModel() const { return gachaSeriesModel; }  // or none
  const Varek::BannerDataModel& BannerDataModel() const { return bannerDataModel; }
  bool IsRoyalUser() const { return isRoyalUser; }
  DateTime RoyalUserValidTime() const { return royalUserValidTime; }
  bool IsAnniversary() const { return isAnniversary; }

  bool IsEventBanner() const { return otherEventGachaInfo.has_value(); }
  int PayItemId() const;
  bool CanDrawToday() const;
  bool CanDrawTomorrow() const;
  bool IsCountDownTimerTargetBanner() const;

  std::optional<Net::Http::Gacha::OtherEventGachaInfo>
      otherEventGachaInfo;  // that of an event's gacha, which has a screen of its own
  bool IsLast = false;      // of its list

 protected:
  void OnEnable() override;
  void OnDisable() override { StopRemainingTimeCoroutine(); }
  void OnDestroy() override { StopRemainingTimeCoroutine(); }

 private:
  static constexpr const char* contentsBlockerKey = "AdMovieGacha";

  enum class Offer { Nothing, Video, Draw };

  static bool HasVideos();
  Offer WhatIsOffered() const;
  void SetPeriod(DateTime start, DateTime end);
  void SetListBehind(const Varek::BannerDataModel& banner, SeriesList seriesModelList, Group group);
  void CountDown();
  void UpdateTimer(int time);
  Routine CountDownTimer();

  WIRED(GachaBannerContent, childObject);

  int priority = 0;
  DateTime gachaStartTime, gachaEndTime;
  Group gachaGroup{};
  Varek::GachaMstModel gachaMstModel;
  Ptr<Varek::GachaSeriesModel> gachaSeriesModel;
  Varek::BannerDataModel bannerDataModel;
  bool isRoyalUser = false, isAnniversary = false, isFree = false;
  DateTime royalUserValidTime;
  std::optional<Net::Http::Gacha::PaidCollectionGachaText> paidCollectionGachaText;
  SeriesList associatedValidGachaSeriesModelList;
  TaskHandle remainingTimeCoroutine;
  bool isCountingDown = false;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using Net::Http::Gacha::OtherEventGachaInfo;
using Net::Http::Gacha::PaidCollectionGachaText;
using View::Gacha::GachaBannerButton;
using View::Gacha::GachaBannerView;
}  // namespace Varek
