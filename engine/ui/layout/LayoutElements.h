#pragma once
#include <optional>

#include "engine/ui/layout/Layout.h"

namespace Engine {

// Says what a group should give this object, in place of what its content would like.
class LayoutElement : public Component {
 public:
  struct Sizes {
    std::optional<float> minWidth, minHeight, preferredWidth, preferredHeight, flexibleWidth, flexibleHeight;
  };
  const Sizes& GetSizes() const { return sizes; }
  void SetSizes(const Sizes& value);
  void SetPreferredHeight(float value);
  // The object stays where it is.
  bool IgnoresLayout() const { return ignoresLayout; }
  void SetIgnoresLayout(bool value);

 protected:
  void OnCopied(const Component& original) override;

 private:
  Sizes sizes;
  bool ignoresLayout = false;
};

// Gives the object the size of its content.
class ContentSizeFitter : public Arranger {
 public:
  enum class Fit { None, Least, Preferred };
  Fit Horizontal() const { return horizontal; }
  Fit Vertical() const { return vertical; }
  void SetFit(Fit horizontal, Fit vertical);

  void Arrange() override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  Fit horizontal = Fit::None, vertical = Fit::None;
};

}  // namespace Engine
