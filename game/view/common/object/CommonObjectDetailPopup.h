/*
 * Declares a popup whose caller decides what is shown by the type of the initial data. Each Init
 * struct has its own overload of SetCommonObjectDetailPopupView, so a new kind needs a struct, an
 * overload and an entry in the Visit list of SetData. The overloads fill the same wired views, and
 * addPartType tells the last step whether skills need room.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/gacha/GachaBonusMstModels.h"
#include "game/model/guild/GuildMstModels.h"
#include "game/model/item/ItemModel.h"
#include "game/model/user/UserTitleModel.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/job/CharacterSkillListView.h"

namespace Varek::View::Common {

// Says what a thing is: icon, name and description, and for an arcana or an awakening item the skills that it brings.
//
//   OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitRawData{.type = type, .id = id});
class CommonObjectDetailPopup : public PopupView {
 public:
  // Arcana means that a skill list is shown, for awakening items too.
  enum class AddPartType { None, Arcana };

  struct InitData {
    Ptr<Model::Card::CardModel> cardModel;
  };
  // For callers without a model: texts are looked up by type and id. No skills are listed this
  // way, even when the type is an item.
  struct InitRawData {
    int type{}, id{};
  };
  struct InitItemData {
    Ptr<ItemModel> itemModel;
    int showJobPossessionIfArcana = -1;
    ItemModel::ArcanaValidType showGreyoutReasonIfArcana{};
  };
  struct InitGuildTitleMstData {
    GuildTitleMstModel guildTitleMstModel;
  };
  struct InitUserTitleMstData {
    Model::User::UserTitleMstModel userTitleMstModel;
  };
  // The order of the fields counts, as the overload unpacks them by position. The details are read
  // only when the bonus has an empty description.
  struct InitGachaBonusMultipleItemData {
    Model::Gacha::GachaBonus gachaCountBonusMstModel;
    Model::Gacha::GachaBonusDetails gachaCountBonusDetailMstModelList;
  };

  static std::string LIMIT_BREAK_TITLE();
  static std::string JOB_AWAKENING_TITLE();

  bool SetData(const BaseInitialData& data) override;
  void SetCommonObjectDetailPopupView(const InitData& data);
  void SetCommonObjectDetailPopupView(const InitRawData& data);
  void SetCommonObjectDetailPopupView(const InitItemData& data);
  void SetCommonObjectDetailPopupView(const InitGuildTitleMstData& data);
  void SetCommonObjectDetailPopupView(const InitUserTitleMstData& data);
  void SetCommonObjectDetailPopupView(const InitGachaBonusMultipleItemData& data);
  // SetData calls this after the overload, since an item settles its part type only there.
  void SetAddPartTypeView(AddPartType type);

 protected:
  void OnCreate() override;

 private:
  // The auto takes an ObjectType as well as the plain int of InitRawData. Being a template, it can
  // be used only where its body is seen, in the .cpp.
  void Show(auto type, int id, int count, const std::string& name, const std::string& description);
  void ListLimitBreakSkills(const ItemModel& arcana);
  void ListAwakeningSkills(const ItemModel& item);

  WIRED(ObjectPartView, objectPartView);
  WIRED(Image, multipleBonusImage);
  WIRED(Text, commonObjectNameValueText);
  WIRED(Text, commonObjectDetailValueText);
  WIRED(Text, txtJobSkillListHead);
  WIRED(ScrollView, arcanaPartRootTransform);
  WIRED(CharacterSkillListView, characterSkillListView);
  WIRED(HidePagePopupButton, closeButton);
  // The heights of the popup. Icon and texts hang on its top, skills and button stand on its bottom.
  AUTHORED(float, AddPartTypeNoneViewInfo, 440);
  AUTHORED(float, AddPartTypeArcanaViewInfo, 740);
  AddPartType addPartType = AddPartType::None;
  PictureLoad bonusLoad;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CommonObjectDetailPopup;
}  // namespace Varek
