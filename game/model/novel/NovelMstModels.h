/*
 * Wraps the pages, images and effects of a novel, joins asset keys and turns number columns into
 * seconds, factors and flags. IsNull may be asked of a model that is none; the other methods read
 * the row and need one.
 */
#pragma once
#include "game/data/mst/NovelMstRecords.h"
#include "game/model/mst/MstModel.h"

// The rows of a novel. They come with its screen and are never stored.

namespace Varek::Model::Novel {

// A page.
class NovelStoryMstModel : public Mst::MstModel<Data::Mst::NovelStoryMstRecord> {
 public:
  using MstModel::MstModel;
  // True for none and for a row whose id is below 1, since OrBlank reads none as id 0.
  bool IsNull() const { return OrBlank().novelStoryMstId < 1; }
  std::string NameKey() const { return (*this)->nameAssetBundleName + "/" + (*this)->nameResourceName; }
};

class NovelImageMstModel : public Mst::MstModel<Data::Mst::NovelImageMstRecord> {
 public:
  using MstModel::MstModel;
  bool IsNull() const { return OrBlank().novelImageMstId < 1; }
  int Order() const { return (*this)->orderNo; }
  std::string Key() const { return (*this)->assetBundleName + "/" + (*this)->resourceName; }
};

class NovelEffectMstModel : public Mst::MstModel<Data::Mst::NovelEffectMstRecord> {
 public:
  using MstModel::MstModel;
  bool IsNull() const { return OrBlank().novelEffectMstId < 1; }
  int Order() const { return (*this)->orderNo; }
  // The cast comes before the division to keep the fraction: 150 gives 1.5.
  float Delay() const { return static_cast<float>((*this)->delay) / 100; }  // seconds
  float Duration() const { return static_cast<float>((*this)->duration) / 100; }
  float Scale() const { return static_cast<float>((*this)->scale) / 100; }  // not above 0: no zoom
  bool IsShake() const { return (*this)->isShake != 0; }
  bool IsWait() const { return (*this)->isWait != 0; }
};

}  // namespace Varek::Model::Novel

namespace Varek {
using Model::Novel::NovelEffectMstModel;
using Model::Novel::NovelImageMstModel;
using Model::Novel::NovelStoryMstModel;
}  // namespace Varek
