/*
 * Reads the two-level help menu out of a single table, in which a subcategory carries the id of
 * its main category. The lookups by id share one filter and differ only in the level they ask for.
 */
#pragma once
#include "game/data/mst/HelpMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

using HelpMstModel = MstModel<Data::Mst::HelpMstRecord>;

// The help has two levels. Deleted rows belong to neither.
struct HelpMstModelRepository : MstRepository<HelpMstModel> {
  static constexpr int mainCategory = 1, subCategory = 2;

  static std::vector<HelpMstModel> GetAllMainCategories() {
    return GetWhere([](const Record& row) { return row.categoryType == mainCategory && !row.isDeleted; });
  }
  static HelpMstModel GetMainCategory(int mainCategoryId) {
    const auto found = Of(mainCategoryId, mainCategory);
    // When the row is absent or deleted, the caller gets a model of no row and must test it.
    return found.empty() ? HelpMstModel() : found.front();
  }
  static std::vector<HelpMstModel> GetSubCategoriesByMainCategoryId(int mainCategoryId) {
    return Of(mainCategoryId, subCategory);
  }

 private:
  // The level has to be compared as well, because a main category and its subcategories have the
  // same mainCategoryId.
  static std::vector<HelpMstModel> Of(int mainCategoryId, int categoryType) {
    return GetWhere([=](const Record& row) {
      return row.mainCategoryId == mainCategoryId && row.categoryType == categoryType && !row.isDeleted;
    });
  }
};

}  // namespace Varek::Model::Mst

namespace Varek {
using Model::Mst::HelpMstModel;
using Model::Mst::HelpMstModelRepository;
}  // namespace Varek
