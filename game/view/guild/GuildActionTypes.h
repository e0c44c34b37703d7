#pragma once
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::Guild {

// What members like to do, of which at least one has to be ticked. They count from 1.
//
//   actionTypes->Initialize(GuildModel::GuildConfigModel().SubscriptionActionTypeList(),
//   guild.SubscriptionActionTypeList()); settings.actionArray = actionTypes->Chosen();
class GuildActionTypes : public Component {
 public:
  // Buttons without a label are hidden. Label 0 belongs to none.
  void Initialize(const std::vector<std::string>& labels, const std::vector<int>& chosen);
  std::vector<int> Chosen() const;
  void ShowErrorMessage(bool isShown) { errorMessageText->GetObject().SetActive(isShown); }

 private:
  void OnCreate() override;

  WIRED(CardList::ChoiceRow, invitationActionTypeToggleList);
  WIRED(Text, errorMessageText);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildActionTypes;
}
