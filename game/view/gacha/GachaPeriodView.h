#pragma once
#include "engine/core/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaSeriesModel.h"

namespace Varek::View::Gacha {

// Says how long the series of a page can still be drawn from, and holds the way to its announcement.
class GachaPeriodView : public Component {
 public:
  const Ptr<Varek::GachaSeriesModel>& GachaSeriesModel() const { return gachaSeriesModel; }

 private:
  Ptr<Varek::GachaSeriesModel> gachaSeriesModel;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPeriodView;
}  // namespace Varek
