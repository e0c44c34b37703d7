#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/photo_editor/PhotoEditorEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::PhotoEditor {

using EditType = PhotoEditorDefineClass::EditType;

class PhotoEventStampIconButton : public BaseButton<IStampIconClickEventHandler> {
 public:
  int id{};
  bool isGuildTitle{};  // then the id is that of the title's master row

 protected:
  void Execute(IStampIconClickEventHandler& controller) override { controller.OnClickStampIcon(id, isGuildTitle); }
};

class PhotoEventStampIconView : public Component {
 public:
  void SetIconImage(const std::string& resourceName);
  void SetIconImage_GuildTitle(const GuildTitleMstModel& mst);
  void SetButtonID(int id) { stampIconButton->id = id; }
  void SetButtonIsGuildTitle(bool isGuildTitle) { stampIconButton->isGuildTitle = isGuildTitle; }
  void SetGrayoutButton(bool isGrayout);

 private:
  void Load(RoutineOf<SpritePtr> load);

  WIRED(PhotoEventStampIconButton, stampIconButton);
  WIRED(Image, iconImage);
  WIRED(Image, grayoutImage);
  WIRED(Image, banIcon);
  PictureLoad iconLoad;
};

// A page of the palette. Its icons are made once.
class PhotoEditorStampIconListShow : public ScrollView {
 public:
  void SetStampIconScrollView(const PhotoEditorDefineClass::StampKind& kind, bool isFreePhotoEditScene);
  // Behind the others, one for each picture.
  void SetStampIconScrollView_GuildTitle(const GuildTitleModels& guildTitleModelList);

 private:
  PhotoEventStampIconView& AddIcon();

  WIRED_TEMPLATE(PhotoEventStampIconView, stampIcon);
  bool isAlreadySet = false, isAlreadyGuildTitleSet = false;
};

// What can be put on the photo. The server's photo stages lock some of it; the free photo has all, and the titles of
// the player's guild.
class PhotoEditorStampIconListView : public Component {
 public:
  bool isFreePhotoEditScene = false;

  void SetStampIconList(EditType editType, const GuildTitleModels& guildTitleModelList);

 private:
  WIRED_LIST(PhotoEditorStampIconListShow, stampIconList, 7);  // by EditType
};

}  // namespace Varek::View::PhotoEditor
