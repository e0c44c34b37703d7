/*
 * Lets a developer pick a server from a list and enter a UUID. The caller adds headings and
 * addresses in the order in which they should appear, then calls ShowItems; the choice and the
 * UUID are read back through the getters.
 */
#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ListView.h"
#include "engine/ui/control/Toggle.h"
#include "game/Varek.h"

namespace Varek::View::Login {

// A heading, or a server to choose.
class HostItem : public Component {
 public:
  WIRED(Toggle, urlToggle);
  WIRED(Text, urlText);
  WIRED(Text, headingText);
};

// The servers that developers can play on, by environment.
class LoginHostSelectorMainView : public Component {
 public:
  void SetUUID(const std::string& uuid) { uuidInputField->SetText(uuid); }
  const std::string& GetUuid() const { return uuidInputField->GetText(); }
  void SetSelectedUrl(const std::string& domainUrl);
  const std::string& GetSelectedDomainUrl() const { return selectedDomainUrl; }

  // Only stores the row. A heading belongs to the addresses added after it by order alone.
  void CreateHeadingItem(const std::string& headingName) { rows.push_back({headingName, true}); }
  void CreateURLItem(const std::string& url) { rows.push_back({url, false}); }
  void ShowItems();

 private:
  struct Row {
    std::string text;
    // Decides which of the item's two texts is filled and whether its toggle is active.
    bool isHeading;
  };
  void Fill(HostItem& item, const Row& row);

  WIRED(InputField, uuidInputField);
  WIRED(Text, selectedDomainText);
  WIRED(ListView, hostList);
  WIRED_TEMPLATE(HostItem, itemTemplate);
  std::vector<Row> rows;
  // Empty until SetSelectedUrl is called; rows are compared with it by their text, so it must
  // match one exactly to light its toggle.
  std::string selectedDomainUrl;
};

}  // namespace Varek::View::Login
