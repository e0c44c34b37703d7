#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GvgOutBattle {

// A god whom the guilds can call: with which weapons, how often they have to be used, and after a battle how often they
// were.
class SummonGodParts : public Component {
 public:
  void SetUI(bool isGvgTop, const Data::GvgOutBattle::GvgUltimateArtRecord& gvgUltimateArtData);
  void SetArtBannerImage(const SpritePtr& sprite) { summonGodImage->SetSprite(sprite); }

 private:
  // How often both guilds used the weapons.
  class Counts : public Component {
   public:
    WIRED(SceneObject, ultimateArtSuccessImage);
    WIRED(SceneObject, ultimateArtFailImage);
    WIRED(Text, selfGuildCountValueText);
    WIRED(Text, enemyGuildCountValueText);
  };

  void ShowCounts(const Data::GvgOutBattle::GvgUltimateArtRecord& counts, int needCount);

  WIRED(Text, summonGodNameValueText);
  WIRED(Image, summonGodImage);
  WIRED(Counts, ultimateArtCountParts);
  WIRED(Text, summonGodDescriptionValueText);  // begins as a format: {0} is a colour, {1} how often
  WIRED(Text, summonGodDetailValueText);
  WIRED(SceneObject, weaponIconsRoot);
  WIRED_TEMPLATE(Image, weaponIconPrefab);

  std::string descriptionFormat;
  std::vector<Ref<Image>> weaponIcons;
  PictureLoad bannerLoad;
};

// "SummonGodInfomationPopUpParts"
class SummonGodInfomationPopUpParts : public PopupView {
 public:
  using InitialData = SummonGodInfomationInitialData;

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED_LIST(SummonGodParts, summonGodParts, 2);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgOutBattle
