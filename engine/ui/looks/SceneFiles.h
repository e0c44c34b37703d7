#pragma once
#include <optional>
#include <string>

#include "engine/core/scene/Component.h"
#include "engine/data/Json.h"

namespace Engine {

// The files under scenes/: one for each view class that has got its looks, and the theme that they share. A file is
// found by its name, whichever feature's folder it lies in. Each is read once; one that is broken is reported with its
// name and counts as empty.
class SceneFiles {
 public:
  static std::string Folder();
  // For tests; forgets what was read.
  static void SetFolder(std::string folder);

  // What scenes/<feature>/<Class>.json says; null without such a file. Where two classes share a name, the file of one
  // bears the last word of its namespace, too: "Guild.MemberRow.json".
  static const Json& Of(const ComponentType& type);
  static const Json& Named(const std::string& name);      // without folder and ending
  static std::string PathFor(const ComponentType& type);  // for the log: "scenes/guild/MemberRow.json"

  static const Json& Theme();
  // "#c9a25a", "gold" from the theme, or either with an alpha behind it: "gold 0.5".
  static std::optional<Color> FindColor(const std::string& text);
  // The look with the theme's styles that it names below it: "style": "title" or ["title", "warning"].
  static Json WithStyles(const Json& look);
};

}  // namespace Engine
