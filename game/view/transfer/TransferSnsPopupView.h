#pragma once
#include "engine/ui/Image.h"
#include "game/controller/transfer/GameLibSnsSequences.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/transfer/TransferServerRow.h"

namespace Varek::View::Transfer {

// The player signs in to a social network, and takes over the account that is linked there ("TransferSelectSnsPopup").
class TransferSnsPopupView : public PopupView {
 public:
  using eSnsType = Model::Transfer::eSnsType;

 protected:
  virtual bool IsForAP() const { return false; }
  void OnStart() override;

 private:
  using Sequence = Korvo::GameLib::Migration::GameLibSnsMigrationSequence;

  void OnSelectButtonClick(eSnsType type) { migrationSequecies[type]->Execute(Sequence::RETRY_COUNT); }
  void onLoginFinished(eSnsType type, bool succeeded);
  bool CanTakeOver() const;
  void CheckGotoMigrationButtonActive();
  void OnGoToMigrationOkButtonClick();

  WIRED(Text, heading);
  WIRED_LIST(Button, snsButtons, 4);
  WIRED_LIST(Image, OffButtons, 4);  // marks the network that was signed in to last
  WIRED(Text, ConnectSnsText);
  WIRED(TransferServerRow, selectServerField);
  WIRED(Text, detail);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(Button, goToMigrationButton);

  std::vector<std::unique_ptr<Sequence>> migrationSequecies;
  Sequence* useMigrationSequence = nullptr;  // of the network that was signed in to last
};

class TransferSnsPopupViewForAP : public TransferSnsPopupView {
  bool IsForAP() const override { return true; }
};

}  // namespace Varek::View::Transfer
