#pragma once
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/common_canvas/mask/TipsView.h"

namespace Varek::View::CommonCanvas {

// Hints to turn over while a battle loads.
class TipsScreen : public Component {
 public:
  using TipsType = TipsMstModel::TipsType;

  void Init(std::vector<TipsMstModel> value) { tips = std::move(value); }  // all of the game
  void SetTips(TipsType tipsType);

  // All about characters, or three of another kind; in a random order. A tip's rate says how often it is among them.
  static std::vector<TipsMstModel> Choose(const std::vector<TipsMstModel>& tips, TipsType tipsType);

 protected:
  void OnEnable() override;
  // Their pictures are large, and the next hints bring others.
  void OnDisable() override;

 private:
  WIRED(ScrollSnapSelector, tipsScrollView);
  WIRED_TEMPLATE(CaptureTipsView, captureTipsViewPref);
  WIRED_TEMPLATE(CharacterTipsView, characterTipsViewPref);
  std::vector<TipsMstModel> tips;
};

}  // namespace Varek::View::CommonCanvas
