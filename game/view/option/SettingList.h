/*
 * Gathers the rows of the settings and makes them the content of a scroll view. SettingRows holds
 * only wired parts, public so that its owner can fill and read each row directly. SettingList puts
 * them in place once, when it is created.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/CacheClearPopupView.h"
#include "game/view/option/AccountOptionView.h"
#include "game/view/option/ChangeLanguageEventHandler.h"
#include "game/view/option/EnergySettingView.h"
#include "game/view/option/NotificationSettingView.h"
#include "game/view/option/SoundSettingView.h"

namespace Varek::View::Option {

// All rows of the settings, from top to bottom.
class SettingRows : public Component {
 public:
  WIRED(Text, soundHeading);
  WIRED(SoundSettingView, soundSettingView);
  WIRED(Text, energyHeading);
  // Keeps the chosen mode only in the view, so the owner has to fetch it with GetEnergyValue.
  WIRED(EnergySettingView, energySettingView);
  WIRED(Text, playHeading);
  // The on-off rows share one class and differ by their authored OptionType, which the screen gets
  // with each change. The type is Notification unless authored otherwise.
  WIRED(CommonSettingOnOffSlider, poemSkipSetting);
  WIRED(CommonSettingOnOffSlider, questCameraZoomSetting);
  WIRED(CommonSettingOnOffSlider, gvgCameraZoomSetting);
  WIRED(CommonSettingOnOffSlider, cleaningConfirmSetting);
  WIRED(CommonSettingOnOffSlider, autoSaleSetting);
  WIRED(CommonSettingOnOffSlider, autoSaleRarityBSetting);
  WIRED(CommonSettingOnOffSlider, autoUseJobBookSetting);
  WIRED(CommonSettingOnOffSlider, autoCardProtectSetting);
  WIRED(CommonSettingOnOffSlider, chatHighRarityCardSetting);
  WIRED(CommonSettingOnOffSlider, adMovieSetting);
  WIRED(CommonSettingOnOffSlider, overuseSetting);
  WIRED(Text, notificationHeading);
  // Has an on-off slider of its own as the master switch, apart from the rows above.
  WIRED(NotificationSettingView, notificationSettingView);
  WIRED(Text, deviceHeading);
  // The same row template serves the choice of music in SoundSettingView, there with a plain
  // Dropdown.
  WIRED(DropdownRow<Quarn::ChangeLanguageDropdown>, languageSettings);
  WIRED(AccountOptionView, accountOptionView);
  WIRED(CouponInputButtonView, couponInputButton);
  WIRED(Common::CacheClearPopupClickButton, cacheClearButton);
};

class SettingList : public ScrollView {
 public:
  WIRED(SettingRows, rows);

 protected:
  void OnCreate() override {
    // Fetched before the exchange, because afterwards the rows are the content.
    const auto empty = Content();
    SetContent(&rows->GetObject());
    // Destroyed only once the rows have taken its place, so the scroll view isn't left with a
    // destroyed content in between.
    empty->DestroyNow();
  }
};

}  // namespace Varek::View::Option
