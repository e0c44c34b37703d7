#pragma once
#include "game/config/card_customize/CardCustomizeDefine.h"
#include "game/model/card/CardModel.h"
#include "game/model/card_customize/CardParameterCustomMstModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::CardCustomize {

// How the player shares out materials among the four stats of a weapon. It is a value: the popup works on a copy, which
// the screen takes over or never sees.
class ParameterAllotment {
 public:
  using CategoryData = Config::CardCustomize::CategoryData;
  using SelectedItem = Config::CardCustomize::SelectedItem;

  struct Material {
    ItemMstModel item;
    int num{};  // that the player holds
  };

  ParameterAllotment() = default;
  // Nothing is chosen yet.
  ParameterAllotment(const CardModel& card, const Data::Mst::CardParameterCustomMstRecord& limits,
                     std::vector<Material> materials);

  const std::vector<Material>& Materials() const { return materials; }
  const Config::CardCustomize::CategoryDataDic& CategoryDataDic() const { return categoryDataDic; }
  const CategoryData& Of(ParameterCategory category) const { return categoryDataDic.at(category); }
  const std::vector<SelectedItem>& SelectedItemList() const { return selectedItemList; }

  int HeldNum() const;
  int AllSelectedNum() const;
  int AllUpParameterValue() const;
  int AllMaxParameterValue() const;
  int AllAfterParameterValue() const;
  bool IsMaxParameterWeapon() const;  // by the sums alone: one stat may still have room

  int SelectedNum(int itemMstId, ParameterCategory category) const;
  int GetUseItemNum(int itemMstId) const;  // in all stats
  int GetRemainingItemNum(int itemMstId) const;

  bool CanAdd(int itemMstId, ParameterCategory category) const;
  bool CanRemove(int itemMstId, ParameterCategory category) const { return SelectedNum(itemMstId, category) > 0; }
  // Changes nothing when it can't.
  void Add(int itemMstId, ParameterCategory category);  // the last one may bring more than there is room for
  void AddAll(int itemMstId, ParameterCategory category);
  void Remove(int itemMstId, ParameterCategory category);
  void Reset(int itemMstId, ParameterCategory category) { Select(itemMstId, category, 0); }
  void Reset(ParameterCategory category);

 private:
  const Material* Find(int itemMstId) const;
  int PlusOf(int itemMstId) const;
  void Select(int itemMstId, ParameterCategory category, int num);
  void Update(CategoryData& data) const;

  std::vector<Material> materials;
  Config::CardCustomize::CategoryDataDic categoryDataDic;
  std::vector<SelectedItem> selectedItemList;
};

}  // namespace Varek::Model::CardCustomize

namespace Varek {
using Model::CardCustomize::ParameterAllotment;
}
