#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/card/CardView.h"
#include "game/view/item/ItemView.h"

namespace Varek::View::Common {

// What ObjectPartView and DropRewardPartsView have in common: they make the icon of an object from a template of its
// kind, or show its picture in a frame.
class ObjectIconView : public Component {
 public:
  enum class ObjectImageSize { L = 150, M = 126, S = 100, SS = 80 };
  static constexpr const char* objectCountStr = ItemView::objectCountStr;

  int ObjectType() const { return objectType; }
  int ObjectId() const { return objectId; }
  int ObjectCount() const { return objectCountNum; }
  SpritePtr GetImageSprite() const;
  // None when the icon is of another kind, or only a picture.
  template <class T>
  Ref<T> GetView() const {
    return instantiedObject ? instantiedObject->GetComponent<T>() : nullptr;
  }

 protected:
  // How an object of some types is built. Of a table of them the first that fits counts; others are a picture.
  template <class View>
  struct Kind {
    bool (*fits)(int objectType);
    void (View::*build)();
  };
  template <class View, size_t count>
  void Build(View& view, const Kind<View> (&kinds)[count], ObjectImageSize imageSize) {
    Clear(imageSize);
    for (const auto& [fits, build] : kinds)
      if (fits(objectType)) return (view.*build)();
    ShowPicture();
  }

  template <class View>
  Ref<View> Make(const Ref<View>& original) {
    const auto view = Engine::Instantiate(original, &IconParent());
    SetView(view->GetObject());
    view->SetSize(size);
    return view;
  }
  virtual SceneObject& IconParent() { return GetObject(); }

  void SetObject(int type, int id, int count);
  static void SetCount(Text& label, int count, bool mayShow = true);
  ItemMstModel MakeItemIcon();
  void ShowPicture();

  WIRED(Image, viewBackgroundImage);
  WIRED(Image, objectDummyImage);
  WIRED_TEMPLATE(CardView, cardView);
  WIRED_TEMPLATE(ItemView, itemView);
  WIRED(Text, objectCount);

  Ref<SceneObject> instantiedObject;
  PictureLoad pictureLoad;  // of an object that is shown in the frame
  int objectType{}, objectId{}, objectCountNum{};
  int size{};

 private:
  void Clear(ObjectImageSize imageSize);
  void SetView(SceneObject& view);
  void SetSize();

  SpritePtr placeholder;  // what the dummy showed before any object
};

}  // namespace Varek::View::Common
