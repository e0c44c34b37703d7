#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/gacha/GachaTransitionButtons.h"

namespace Varek::View::Gacha {

struct GachaPeriodParts : Component {
  WIRED(Image, gachaPeriodTextBackgroundImage);
  WIRED(Text, gachaPeriodText);
};

// Says how long the series of a page can still be drawn from, and holds the way to its announcement. For a loop gacha
// it says how long the player stays a royal user.
class GachaPeriodView : public Component {
 public:
  // Of two ways to draw, the first one's time counts; a second one with another time is logged.
  void SetUI(const GachaModel& gachaModel, const GachaMstModel& oneGachaMstModel, const GachaMstModel& tenGachaMstModel,
             const Ptr<Varek::GachaSeriesModel>& gachaSeriesModel);
  void SetLoopUI(const GachaModel& gachaModel, const Ptr<Varek::GachaSeriesModel>& gachaSeriesModel);
  void SetTimeUI(const GachaModel& gachaModel, const Varek::GachaSeriesModel& gachaSeriesModel,
                 const GachaMstModel& oneGachaMstModel);
  void SetDetailUI(const Varek::GachaSeriesModel& gachaSeriesModel);
  void SetPeriodUI(Vector2 gachaPeriodTextLocalPosition, Vector2 transformLocalPosition,
                   Vector2 gachaPeriodPartsLocalPosition);

  const Ptr<Varek::GachaSeriesModel>& GachaSeriesModel() const { return gachaSeriesModel; }

 private:
  WIRED(Gacha::GachaPeriodParts, gachaPeriodParts);
  WIRED(Text, royalGachaPeriodText);
  WIRED_OPTIONAL(GachaDetailWebViewButton, gachaDetailParts);
  AUTHORED(std::string, gachaPeriodTextBackgroundSprite, "gacha-period");
  AUTHORED(std::string, anniversaryGachaPeriodTextBackgroundSprite, "gacha-period-anniversary");
  AUTHORED(Vector2, noDetailButtonCasePeriodRateViewGroupVector, 0, -155);
  AUTHORED(Vector2, noDetailButtonCasePeriodViewGroupVector, -15, 0);
  AUTHORED(Vector2, noDetailButtonCaseGachaPeriodTextVector, -106.5f, 0);
  AUTHORED(Vector2, detailButtonCasePeriodRateViewGroupVector, 0, -125);
  AUTHORED(Vector2, detailButtonCasePeriodViewGroupVector, -15, -63);

  Ptr<Varek::GachaSeriesModel> gachaSeriesModel;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPeriodView;
}  // namespace Varek
