#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/view/profile/ProfileTopParts.h"

namespace Varek::Controller::Profile {

// Somebody's profile. Players change theirs, and decide on others' how they stand to them. What the screen does next
// depends on the relation that the profile came with.
class ProfileTopController : public BaseController, public IProfileEventHandler {
 public:
  using InitialData = ProfileTopInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnPressAndroidBackKey() override;
  void OnClickSelectFlagButton() override { StartTask(SelectFlag()); }
  void OnClickSelectFlagOKButton() override;

  void OnUserNamePopupButtonClecked();
  void OnUserCommentPopupButtonClecked();
  void OnUserNameOkButtonClicked(Ref<View::Profile::UserNameEditPopupParts> popup) override;
  void OnUserCommentOkButtonClicked(Ref<View::Profile::UserCommentEditPopupParts> popup) override;
  void OnUserTitleSelectButtonClicked() override;
  void OnPlayerIdCopyButtonClicked();

  void OnProfileGuildButtonClicked(int guildDataId, bool isGuildAvailable, bool isJoinGuild) override;
  void OnGuildInvitationButtonClicked(bool isGuildAvailable, bool isSelfGuildJoined) override;
  void OnFollowButtonClicked();
  void OnUnFollowButtonClicked() override;
  void OnBlockButtonClicked();
  void OnUnBlockButtonClicked() override;
  void OnChatButtonClicked(bool canClick) override;

  void OnWeaponButtonClicked() override { profileTopParts->SetWeaponData(); }
  void OnNightmareButtonClicked() override { profileTopParts->SetNightmareData(); }

 private:
  void OnStart() override;
  Routine Open();
  Routine SelectFlag();
  Routine Rename(Ref<View::Profile::UserNameEditPopupParts> popup, std::string name);
  // Goes on when the words may be published.
  void FilterString(const std::string& text, Callback<> onSuccess);
  void Tell(const std::string& text, Callback<> onShown = {});
  // After an error without which there is nothing to see.
  ApiErrors ErrorThenHome();

  WIRED(ProfileTopParts, profileTopParts);
  Ptr<ProfileModel> profileModel;
  FlagDictionary flagDictionary;
  int userId{};  // 0: the player's own
  bool isRenaming = false;
};

}  // namespace Varek::Controller::Profile
