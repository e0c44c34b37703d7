#pragma once
#include "game/event_handler/card/MaterialEvents.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/card/MaterialModel.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/GrowthCaps.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Card {

// The icon of an item on a tile that is used again and again: it never shows that of another item.
class ItemPicture : public Component {
 public:
  ~ItemPicture() override { load.Stop(); }
  void Show(const ItemMstModel& master);

  WIRED_SELF(Image, image);

 private:
  TaskHandle load;
  int itemMstId = 0;  // of the picture that is shown or on its way
};

// The tile of an item among materials. The screen hears of a tap in OnClickMaterialItem; holding one that is not chosen
// shows the item's details.
class MaterialItemView : public BaseButton<IMaterialItemEventHandler, EventHandler::Item::IItemPartsPressEventHandler> {
 public:
  static constexpr const char* overText = "x999+";
  static constexpr int defaultNum = 1000;

  // A count above 0 is written into the entry. The selection belongs to the list, and stays as it is.
  void InitializeView(const Ptr<MaterialModel>& material, int itemSelectedCount);
  void InitializeMergeTopMaterial(const Ptr<MaterialModel>& material) {
    InitializeTopMaterial(material, mergeEffect, mergeDissolveColor);
  }
  void InitializeLimitBreakTopMaterial(const Ptr<MaterialModel>& material) {
    InitializeTopMaterial(material, limitBreakEffect, limitBreakDissolveColor);
  }
  void StartMaterialAnimation();

  void SetMaterialSelectCountText(int selectedItemCount);
  void ShowSelectedNumber(int itemSelectCountValueNum);
  void HideSelectedNumber();
  void SetGrayout(bool isActive) { ShowPart(grayoutImage, isActive); }
  // Veils an item that would bring nothing, but never a chosen one.
  void SetSelfGrayout(const std::vector<int>& selectedItemMstIdList, const GrowthCaps& caps);

 protected:
  void ExecuteClick(IMaterialItemEventHandler& controller) override { controller.OnClickMaterialItem(materialModel); }
  void ExecutePress(EventHandler::Item::IItemPartsPressEventHandler& controller) override;

 private:
  bool Hold(const Ptr<MaterialModel>& material);
  void InitializeTopMaterial(const Ptr<MaterialModel>& material, const Ref<Particles>& effect, const Color& edgeColor);

  WIRED(Image, addIconImage);
  WIRED(ItemPicture, materialImage);
  WIRED(Particles, mergeEffect);
  WIRED(Particles, limitBreakEffect);
  WIRED(CardTileLabel, count);
  WIRED(Image, grayoutImage);
  WIRED(CardTileLabel, itemSelectImage);
  WIRED(Text, SelectedNumCount);
  AUTHORED(Color, mergeDissolveColor, 1, 0.6f, 0.2f, 1);
  AUTHORED(Color, limitBreakDissolveColor, 0.5f, 0.8f, 1, 1);

  Ptr<MaterialModel> materialModel;
};

// The tile of an item that a growth needs: how many, how many the player has, and how many are missing.
class ItemViewParts : public Component {
 public:
  void Initialize(const Ptr<ItemModel>& itemModel, int requireCount, bool materialShortage);
  void SetItemCountBackground(bool isItemCount, int itemCountValueNum);
  void SetMaterialShortageItemCountBackground(bool isItemCount, int itemCount, int remainingAfterEvolve);
  void SetEvolutionMaterialCountValueText(bool isEvolution, int evolutionMaterialCountValueNum);

 private:
  WIRED(ItemPicture, itemImage);
  WIRED(Image, itemMaskImage);
  WIRED(CardTileLabel, itemCountBackground);
  WIRED_OPTIONAL(Text, evolutionMaterialCountHeadingText);
  WIRED(Text, evolutionMaterialCountValueText);
  WIRED(Text, itemLeftValueText);
  WIRED(Text, itemNoLeftValueText);
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::ItemViewParts;
using View::Card::MaterialItemView;
}  // namespace Varek
