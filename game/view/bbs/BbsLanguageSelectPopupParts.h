#pragma once
#include "game/data/bbs/BbsLanguageSelectValue.h"
#include "game/event_handler/bbs/IBbsLanguageSelectEventHandler.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Bbs {

// A button for each language.
class LanguageSelectParts : public Component {
 public:
  using Languages = std::map<LanguageUserCode, bool>;

  Languages isLanguageUserCodeDic;  // has all of them
  bool CanMultipleSelect = true;
  bool IsToggle = true;  // false: the last choice can't be taken back
  Event<> onChanged;

  void SetGroupTitle(const std::string& title) { groupTitle->SetText(title); }
  void ShowGroupTitle(bool isShown) { groupTitle->GetObject().SetActive(isShown); }
  void SetButtonList(const Languages& chosen);  // these and no others
  void SwitchButtonList(int index, bool flag) {
    if (flag)
      OnLanguageButtonClicked(index);
    else
      OnLanguageCancelButtonClicked(index);
  }
  // An index is a language's code, less one.
  void OnLanguageButtonClicked(int index);
  void OnLanguageCancelButtonClicked(int index);
  void SetValue(int index, bool isChosen);
  void SetButtonLanguageUserCode(LanguageUserCode code);  // one more
  void OnSetAllResetButton() { SetButtonList({}); }

 private:
  void OnCreate() override;

  WIRED(Text, groupTitle);
  WIRED(CardList::ChoiceRow, selectLanguageContainer);  // scene data gives it sixteen
  LanguageUserCode languageuserCode{};                  // the last that was chosen
};

// Languages to tick: for a filter, a thread or a guild.
//
//   OnShowPopup(BbsConfig::LanguageSelectPopupName,
//               BbsLanguageSelectPopupParts::InitData{.canMultiSelect = true, .title = …, .selectValue = stored});
class BbsLanguageSelectPopupParts : public PopupView {
 public:
  struct InitData {
    bool canMultiSelect{};
    std::string title, groupTitle;
    Data::Bbs::BbsLanguageSelectValue selectValue;
    LanguageUserCode languageUserCode{};  // is ticked besides
    bool isShowResetButton = true, isShowGroupTitle = true, isToggle = true;
  };

  bool SetData(const BaseInitialData& data) override;
  void OnSetAllResetButton() { languageSelectParts->OnSetAllResetButton(); }
  void OnSetAllCancelButton() { OnSetAllResetButton(); }

 private:
  void OnCreate() override;
  void PrepareAnswer();

  WIRED(Text, languageSelectTitle);
  WIRED(LanguageSelectParts, languageSelectParts);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, okButton);
};

class BbsThreadListRefineButton : public ClickButton<&IBbsLanguageSelectEventHandler::OnClickLanguageSelectButton> {};

// Stands on a button that opens a filter, and is lit while the filter holds.
class BbsLanguageRefineParts : public Component {
 public:
  void SetIsRefineButtonToggle(bool isOn) { refineButtonToggle->GetObject().SetActive(isOn); }

 private:
  WIRED(Image, refineButtonToggle);
};

}  // namespace Varek::View::Bbs

namespace Varek {
using View::Bbs::BbsLanguageRefineParts;
using View::Bbs::BbsLanguageSelectPopupParts;
using View::Bbs::BbsThreadListRefineButton;
}  // namespace Varek
