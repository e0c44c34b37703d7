#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/control/ListView.h"
#include "engine/ui/control/Toggle.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/web_view/DebugParts.h"
#include "tools/debug/DebugConsoleOptions.h"
#include "tools/debug/MemoryChecker.h"

namespace Varek::DebugTools {

using Option = DebugConsoleOptions::Option;

// A heading, or one option with what it needs of switch, value and button.
class DebugOptionRow : public Component {
 public:
  void ShowHeading(const std::string& text) {
    Show(nullptr);
    headingText->SetText(text);
  }

  void ShowOption(const Option& value, const std::string& label) {
    Show(&value);
    nameText->SetText(label);
    if (value.isOn) switchToggle->SetOnSilently(value.isOn());
    if (value.read) valueText->SetText(value.read());
  }

 protected:
  void OnCreate() override {
    switchToggle->onValueChanged.Add([this](bool isOn) { option->set(isOn); });
    runButton->onClick.Add([this] { option->run(); });
  }

 private:
  void Show(const Option* value) {
    option = value;
    headingText->GetObject().SetActive(!value);
    nameText->GetObject().SetActive(value);
    switchToggle->GetObject().SetActive(value && value->set);
    valueText->GetObject().SetActive(value && value->read);
    runButton->GetObject().SetActive(value && value->run);
  }

  WIRED(Text, headingText);
  WIRED(Text, nameText);
  WIRED(Toggle, switchToggle);
  WIRED(Text, valueText);
  WIRED(View::Common::ScreenButton, runButton);
  const Option* option = nullptr;
};

// The list of all options.
class DebugPanelWindow : public Component {
 public:
  void Show() {
    GetObject().SetActive(true);
    lines.clear();
    const std::string* category = nullptr;
    for (const Option& option : DebugConsoleOptions::Current().Options()) {
      if (!category || *category != option.category) lines.push_back({nullptr, Localized(option.category)});
      category = &option.category;
      lines.push_back({&option, Localized(option.label)});
    }
    optionList->Show<DebugOptionRow>(rowTemplate, static_cast<int>(lines.size()),
                                     [this](DebugOptionRow& row, int index) {
                                       const auto& [option, text] = lines[static_cast<size_t>(index)];
                                       if (option)
                                         row.ShowOption(*option, text);
                                       else
                                         row.ShowHeading(text);
                                     });
  }

 private:
  struct Line {
    const Option* option;  // none: the heading of those that follow
    std::string text;
  };

  // Before the login there are no texts, and the options are called what the code calls them. So are those with a name
  // that all languages share.
  static std::string Localized(const std::string& text) {
    const bool isShared = std::ranges::all_of(text, [](char letter) { return letter > 0; });
    const std::string localized = isShared ? text : LocalizationManager::LocalizeScript(text);
    return localized.empty() ? text : localized;
  }

  WIRED(ListView, optionList);
  WIRED_TEMPLATE(DebugOptionRow, rowTemplate);
  std::vector<Line> lines;
};

// The developers' console: a small button over every screen opens it. The program makes it when it was started for
// them.
class DebugPanel : public Component {
 protected:
  void OnCreate() override {
    constexpr int inFrontOfAll = 1000;
    GetObject().KeepAcrossScenes();
    GetObject().NeedComponent<Canvas>()->SetOrder(inFrontOfAll);
    openButton->onClick.Add([this] {
      if (window->GetObject().IsActive())
        Hide();
      else
        window->Show();
    });
    DebugConsoleOptions::hidePanel = Guarded(this, [this] { Hide(); });
    Hide();
  }

 private:
  void Hide() { window->GetObject().SetActive(false); }

  WIRED(View::WebView::DebugParts, debugParts);
  WIRED(DebugPanelWindow, window);
  WIRED(Button, openButton);
  WIRED(Utility::MemoryChecker, memoryChecker);
};

PREFAB("Prefab/Debug/DebugPanel", DebugPanel);

}  // namespace Varek::DebugTools
