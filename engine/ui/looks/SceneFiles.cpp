/*
 * Finds the JSON files below the scenes folder, parses each when it is first asked for and keeps
 * the result. A component's type leads to a file name, the name to a path, and the path to the
 * parsed data. The theme is put together once from several files, and colours and styles are
 * looked up in it. All of this rests on one shared state, which SetFolder replaces as a whole, so
 * references handed out before that call must not be used after it.
 */
#include "engine/ui/looks/SceneFiles.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <vector>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/render/text/Font.h"
#include "engine/render/text/RichText.h"

namespace Engine {

namespace {

// Below the folder, by the file's name without its ending.
using Paths = std::map<std::string, std::string>;

// The pointers in byType lead into `read`, which works because a std::map leaves its entries in
// place when others are added. An unset `paths` means that the folder hasn't been searched, an
// empty one that nothing was found.
struct Files {
  std::string folder = DataFolders::Package() + "/scenes";
  std::optional<Paths> paths;
  std::map<std::string, Json> read;  // by name
  std::map<const ComponentType*, const Json*> byType;
  std::optional<Json> theme;
};
// Never destroyed, so references into it hold even while other statics are torn down.
Files& Get() {
  static auto& files = *new Files;
  return files;
}

// With plain texts, as the first picture waits for this.
Paths FindPaths(const std::string& folder) {
  constexpr std::string_view ending = ".json";
  std::vector<std::string> files;
  std::error_code missing;
  // With the error code, a folder that isn't there gives an empty list instead of a throw. The
  // folder's length and one slash are cut off, "menu/Shop.json" being left, so the folder must be
  // given without a slash at its end.
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, missing))
    if (const std::string& path = entry.path().native(); path.ends_with(ending))
      files.push_back(path.substr(folder.size() + 1));
  // Directories come in no fixed order. Sorting decides which of two files with the same name
  // wins: "a/Row.json" is kept and "b/Row.json" is reported as hidden.
  std::ranges::sort(files);
  Paths paths;
  for (const auto& file : files) {
    // For a file right in the folder rfind gives npos, and adding 1 makes that 0, so the whole
    // text is the name.
    const std::string name = file.substr(file.rfind('/') + 1);
    const auto [first, isNew] = paths.try_emplace(name.substr(0, name.size() - ending.size()), file);
    if (!isNew) Log::Error("scenes/{} is hidden by scenes/{}", file, first->second);
  }
  return paths;
}

const Paths& AllPaths() {
  auto& paths = Get().paths;
  if (!paths) paths = FindPaths(Get().folder);
  return *paths;
}

const Json& Read(const std::string& name) {
  // The entry is made before the file is read. A missing or broken file thus leaves an empty value
  // behind, and is neither read nor logged again.
  const auto [at, isNew] = Get().read.try_emplace(name);
  if (!isNew || !AllPaths().contains(name)) return at->second;
  const std::string& path = AllPaths().at(name);
  const auto text = ReadFile(Get().folder + "/" + path);
  std::string error;
  if (auto json = text ? Json::Parse(*text, &error) : std::nullopt; json && json->IsObject()) {
    at->second = std::move(*json);
  } else {
    Log::Error("scenes/{} can't be used: {}", path, error.empty() ? "it is no object" : error);
  }
  return at->second;
}

Json ReadTheme() {
  // A copy, so that the additions don't change what Read keeps for "theme".
  Json theme = Read("theme");
  for (const auto& [file, path] : AllPaths()) {
    // The ending .json is gone from these names, so "shop.theme.json" is meant here and
    // "theme.json" itself is not. The map goes by name, and the first file to define an entry
    // keeps it.
    if (!file.ends_with(".theme")) continue;
    for (const auto& [section, entries] : Read(file).Members())
      for (const auto& [name, entry] : entries.Members()) {
        if (theme[section].Has(name))
          Log::Error("scenes/{}: the theme has \"{}\" already", path, name);
        else
          theme.Edit(section).Set(name, entry);
      }
  }
  return theme;
}

// "Varek::View::Guild::MemberRow" gives "Guild.MemberRow".
std::string LongName(std::string_view type) {
  const std::string simple(SimpleName(type));
  // The simple name is the tail of the type, so its length tells where the namespace ends. In the
  // example "Varek::View::Guild::" is left, and without the last colons its simple name is
  // "Guild".
  std::string_view space = type.substr(0, type.size() - simple.size());
  if (space.ends_with("::")) space.remove_suffix(2);
  return std::string(SimpleName(space)) + "." + simple;
}

// All classes of a template share its file.
std::string NameFor(const ComponentType& type) {
  // The arguments are cut off first, since they may hold colons of their own. The long name goes
  // first, so two classes of the same name in different namespaces can each have a file.
  const std::string_view name = type.name.substr(0, type.name.find('<'));
  const std::string longName = LongName(name);
  return AllPaths().contains(longName) ? longName : std::string(SimpleName(name));
}

}  // namespace

std::string SceneFiles::Folder() { return Get().folder; }
// Drops the paths, the parsed files and the theme along with the folder, so all are read anew from
// the new one.
void SceneFiles::SetFolder(std::string folder) { Get() = {.folder = std::move(folder)}; }

std::string SceneFiles::PathFor(const ComponentType& type) {
  const std::string name = NameFor(type);
  const auto found = AllPaths().find(name);
  // For a class without a file this is the path that one directly in the folder would have.
  return "scenes/" + (found == AllPaths().end() ? name + ".json" : found->second);
}

const Json& SceneFiles::Named(const std::string& name) { return Read(name); }

const Json& SceneFiles::Of(const ComponentType& type) {
  // A reference to the map's own entry, so the assignment below fills it. The key is the address
  // of the type, which must therefore stay the same.
  const Json*& found = Get().byType[&type];
  if (!found) found = &Read(NameFor(type));
  return *found;
}

const Json& SceneFiles::Theme() {
  if (Get().theme) return *Get().theme;
  // Must be stored before the inks are read: FindColor asks for the theme again and would
  // otherwise come back here without end.
  const Json& theme = Get().theme.emplace(ReadTheme());
  for (const auto& [name, files] : theme["fonts"].Members()) {
    // The first file makes the font, and the others extend it in the order of the list.
    Font::Add(name, files[size_t{0}].Text());
    for (size_t i = 1; i < files.Size(); i++) Font::Extend(name, files[i].Text());
  }
  for (const auto& [name, ink] : theme["inks"].Members()) {
    // The key must be an HTML colour as it stands in texts, while the ink may also be a name from
    // the theme. A pair that can't be read is skipped.
    const auto named = Color::FromHtml(name), shown = FindColor(ink.Text());
    if (named && shown) RichText::ReplaceColor(*named, *shown);
  }
  return theme;
}

// "gold 0.5" looks up "gold" among the theme's colours, or else reads the word as an HTML colour,
// and multiplies the alpha by 0.5. A factor that is no number counts as 1. The theme's entry is
// not looked up again, so it can't name another colour.
std::optional<Color> SceneFiles::FindColor(const std::string& text) {
  const auto words = Split(text, " ", Pieces::NotEmpty);
  if (words.empty()) return std::nullopt;
  const Json& named = Theme()["colours"][words[0]];
  auto color = Color::FromHtml(named.IsText() ? named.Text() : words[0]);
  if (color && words.size() > 1) color->a *= static_cast<float>(ParseDouble(words[1]).value_or(1));
  return color;
}

// Styles may name others in turn; `open` are those that have led here.
static void Merge(const Json& look, std::vector<std::string>& open, Json& merged) {
  const auto addStyle = [&](const std::string& name) {
    const Json& style = SceneFiles::Theme()["styles"][name];
    if (style.IsNull()) return Log::Error("scenes/theme.json: there is no style \"{}\"", name);
    // Only the styles on the way here count. The same style may be used twice side by side, as it
    // is taken off the list when it is done, but one that leads back to itself would never end.
    if (std::ranges::find(open, name) != open.end())
      return Log::Error("scenes/theme.json: style \"{}\" names itself", name);
    open.push_back(name);
    Merge(style, open, merged);
    open.pop_back();
  };
  // Styles go in first and the look's own keys last, so the later one wins: with "style": ["big",
  // "red"] a "font" in "red" replaces that of "big", and one in the look replaces both.
  const Json& named = look["style"];
  if (named.IsText()) addStyle(named.Text());
  for (const Json& name : named.Items()) addStyle(name.Text());
  for (const auto& [key, value] : look.Members())
    if (key != "style") merged.Set(key, value);
}

Json SceneFiles::WithStyles(const Json& look) {
  if (look["style"].IsNull()) return look;
  Json merged = Json::Object();
  std::vector<std::string> open;
  Merge(look, open, merged);
  return merged;
}

}  // namespace Engine
