/*
 * Leads a developer from a category to a method to its arguments, each choice filling the next
 * list. Choosing again empties the lists that depend on the choice before they are filled.
 * OnExecute takes the chosen name and the typed texts and hands them to ApiTester, which parses
 * and sends them.
 */
#include "tools/debug/ApiTesterController.h"

#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "tools/debug/ApiTester.h"

namespace Varek::Controller::Test {

using namespace View::Test;
using Varek::Test::Api::ApiTester;

DEVELOPER_SCENE("ApiTester", ApiTesterController);

namespace {

// Copies a template into the list's content. The copy is activated by itself, so the template may
// stay inactive.
template <class T>
Ref<T> Add(const Ref<T>& original, const ScrollView& list) {
  const auto copy = Instantiate(original, list.Content().Get());
  copy->GetObject().SetActive(true);
  return copy;
}

void Clear(const ScrollView& list) {
  // Goes through a copy of the children, as destroying one may change the list itself. They go at
  // once, so that entries added next don't stand among old ones.
  for (SceneObject* child : std::vector(list.Content()->Children())) child->DestroyNow();
}

// The one that can't be pressed again is the choice.
template <class T>
void MarkChoice(const ScrollView& list, Button& chosen) {
  // All buttons are released before the chosen one is locked, as it is among them.
  for (const auto& button : list.GetObject().GetComponentsInChildren<T>()) button->SetInteractable(true);
  chosen.SetInteractable(false);
}

}  // namespace

void ApiTesterController::OnStart() {
  for (const std::string& category : ApiTester::Categories())
    Add<CategorySelectButton>(selectCategoryButtonPrefab, *categoryScrollView)->SetText(category);
  categoryScrollView->Content()->SetActive(true);
}

void ApiTesterController::OnSelectCategory(const std::string& categoryName, Button& button) {
  Log::Debug("OnSelectCategory:{}", categoryName);
  MarkChoice<CategorySelectButton>(*categoryScrollView, button);
  Clear(*methodScrollView);
  Clear(*methodArgScrollView);
  // The earlier method belonged to the list just emptied. Without a name OnExecute finds no method
  // and sends nothing.
  selectedMethodName.clear();
  for (const auto& method : ApiTester::Methods())
    if (method.category == categoryName)
      Add<MethodSelectButton>(selectMethodButtonPrefab, *methodScrollView)->SetText(method.name);
}

void ApiTesterController::OnSelectMethod(const std::string& methodName, Button& button) {
  Log::Debug("OnSelectMethod:{}", methodName);
  MarkChoice<MethodSelectButton>(*methodScrollView, button);
  selectedMethodName = methodName;
  Clear(*methodArgScrollView);
  const auto* method = ApiTester::Find(methodName);
  if (!method) return;
  for (const std::string& parameter : method->parameters) {
    const auto parts = Add<MethodArgParts>(methodArgPartsPrefab, *methodArgScrollView);
    parts->SetKeyName(parameter);
    // Clears whatever text the template brings along.
    parts->SetDefaultValue("");
  }
}

void ApiTesterController::OnExecute() {
  const auto* method = ApiTester::Find(selectedMethodName);
  if (!method) return;
  std::vector<std::string> arguments;
  // invoke matches texts to parameters by position, so this relies on the fields coming in the
  // order in which OnSelectMethod added them.
  for (const auto& parts : methodArgScrollView->GetObject().GetComponentsInChildren<MethodArgParts>())
    arguments.push_back(parts->GetValue());
  if (!method->invoke(arguments)) Log::Warning("{} was not sent: an argument can't be read", method->name);
}

}  // namespace Varek::Controller::Test
