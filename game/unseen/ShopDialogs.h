// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// Plain questions and results around a purchase, with how many there were and are.
namespace Varek::View::Shop {

// What both dialogs with numbers are opened with. The action runs after OK.
template <class Icon>
struct ShopCalcDialogData {
  using IconType = Icon;

  std::string message;
  Icon iconType{};
  int beforeNum{}, afterNum{};
  Callback<> action;
};

enum class ShopCostIcon { Coin = 1, Money };
enum class ShopGoodsIcon { Card = 1, Room };
using ShopCalcConfirmDialogData = ShopCalcDialogData<ShopCostIcon>;
using ShopCalcResultDialogData = ShopCalcDialogData<ShopGoodsIcon>;

class ShopCalcDialogPopupView : public PopupView {
 protected:
  template <class Data>
  void Fill(const Data& data);

  WIRED(Text, messageText);
  WIRED_LIST(Image, iconImages, 2);
  WIRED(Text, beforeNumText);
  WIRED(Text, afterNumText);
  WIRED(HidePagePopupButton, okButton);
};

// "ShopCalcConfirmDialog": what it costs.
class ShopCalcConfirmDialogPopupView : public ShopCalcDialogPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(HidePagePopupButton, cancelButton);
};

// "ShopCalcResultDialog": what it brought.
class ShopCalcResultDialogPopupView : public ShopCalcDialogPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
};

struct ShopSimpleResultDialogData {
  std::string message;
};

class ShopSimpleResultDialogPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, messageText);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::ShopCalcConfirmDialogData;
using View::Shop::ShopCalcResultDialogData;
using View::Shop::ShopSimpleResultDialogData;
}  // namespace Varek
