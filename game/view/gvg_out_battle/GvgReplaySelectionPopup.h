/*
 * Declares a list cell for a recording and the popup that owns the cells. A cell keeps its
 * recording, its mark and a callback to the popup; the popup keeps references to its cells and
 * asks them which one is on. The initial data stays in the popup, because its onOk is needed long
 * after SetData has returned.
 */
#pragma once
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Toggle.h"
#include "game/event_handler/gvg_out_battle/GvgReplaySelectionInitData.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GvgOutBattle {

using Net::Http::GvgBattleReplay::ReplayData;

// A recording in the list.
class GvgReplaySelectionParts : public Component {
 public:
  // Has to run before the cell can be tapped, as it connects the button and sets the callback that
  // a tap calls.
  void Initialize(const ReplayData& entry, Callback<const ReplayData&> onSelect);
  // Keeps the flag and the frame in step, so change the mark through here.
  void SetToggle(bool isOn);
  void SelectCellCallback();

  bool IsToggleOn() const { return isToggleOn; }
  bool Selectable() const { return selectable; }
  const ReplayData& GetReplayData() const { return replayData; }

 private:
  WIRED(SceneObject, selectFrameImage);
  WIRED(Button, selectButton);
  WIRED(Text, cellNameText);
  bool isToggleOn = false, selectable = true;
  Callback<const ReplayData&> selectCallback;
  // The cell's own copy, so later changes to the popup's list don't reach it.
  ReplayData replayData;
};

// Chooses a recording to watch from a list, or by its numbers.
class GvgReplaySelectionPopup : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void SelectItemCallback(const ReplayData& entry);
  void OnOk();
  void OnDirectOk();
  Ref<GvgReplaySelectionParts> SelectBonusMstModel() const;  // the first that is on

 private:
  void OnCreate() override;
  void SetScrollView();

  WIRED(Text, titleTextObject);
  WIRED(Text, descriptionTextObject);
  WIRED(ScrollView, scrollViewParent);
  WIRED_TEMPLATE(GvgReplaySelectionParts, gvgReplaySelectionPartsPrefab);
  WIRED(InputField, firestoreIdInputField);
  WIRED(InputField, ownGuildIdInputField);
  WIRED(InputField, battleNumInputField);
  WIRED(InputField, gvgDataIdInputField);
  WIRED(Dropdown, gvgPlayTypeDropdown);
  WIRED(Toggle, isVOZTournametToggle);
  WIRED(Button, directOkButton);
  WIRED(Button, okButton);
  // Wired by the name of okButton: this one enables and disables, while the Button above takes the
  // click.
  WIRED_AS(Common::CommonButtonView, okButtonView, "okButton");
  WIRED(HidePagePopupButton, cancelBtn);

  GvgReplaySelectionInitData initData;
  // In the order of initData.replayDatas.
  std::vector<Ref<GvgReplaySelectionParts>> selectGvgReplaySelectionPartsList;
};

}  // namespace Varek::View::GvgOutBattle
