/*
 * Declares the scene's controller, its buttons and the interface between them. A button reports a
 * press through IApiTesterEventHandler and passes itself along, so that the controller can mark it
 * as the choice. The controller fills its scroll lists with copies of the three templates and
 * keeps the chosen method's name between presses.
 */
#pragma once
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::EventHandler::Test {

// What the buttons know of the controller. It comes before the views, which name it as their
// handler, and before the controller, which implements it.
class IApiTesterEventHandler {
 public:
  virtual ~IApiTesterEventHandler() = default;
  virtual void OnSelectCategory(const std::string& categoryName, Button& button) = 0;
  virtual void OnSelectMethod(const std::string& methodName, Button& button) = 0;
  virtual void OnExecute() = 0;
};

}  // namespace Varek::EventHandler::Test

namespace Varek::View::Test {

using EventHandler::Test::IApiTesterEventHandler;

class CategorySelectButton : public BaseButton<IApiTesterEventHandler> {
 public:
  void SetText(const std::string& name) { categorySelectButtonText->SetText(name); }

 private:
  // The label doubles as the key: its text goes back to the controller and is compared with the
  // table's categories. It must therefore show the category unchanged, without translation or
  // shortening.
  void Execute(IApiTesterEventHandler& controller) override {
    controller.OnSelectCategory(categorySelectButtonText->GetText(), *this);
  }
  WIRED(Text, categorySelectButtonText);
};

class MethodSelectButton : public BaseButton<IApiTesterEventHandler> {
 public:
  void SetText(const std::string& name) { methodSelectButtonText->SetText(name); }

 private:
  // As with categories, the shown text is what ApiTester::Find looks up, so it must be the exact
  // method name.
  void Execute(IApiTesterEventHandler& controller) override {
    controller.OnSelectMethod(methodSelectButtonText->GetText(), *this);
  }
  WIRED(Text, methodSelectButtonText);
};

class ExecuteButton : public ClickButton<&IApiTesterEventHandler::OnExecute> {};

// One argument: its name, and what the developer types.
class MethodArgParts : public Component {
 public:
  void SetKeyName(const std::string& keyName) { methodArgKeyText->SetText(keyName); }
  void SetDefaultValue(const std::string& defaultValue) { methodArgInputField->SetText(defaultValue); }
  // The text is handed on unparsed; whether it fits the parameter is decided when the call is
  // invoked.
  const std::string& GetValue() const { return methodArgInputField->GetText(); }

 private:
  WIRED(Text, methodArgKeyText);
  WIRED(InputField, methodArgInputField);
};

}  // namespace Varek::View::Test

namespace Varek::Controller::Test {

// The scene "ApiTester": sends single calls to the game's server.
class ApiTesterController : public BaseController, public EventHandler::Test::IApiTesterEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }

  void OnSelectCategory(const std::string& categoryName, Button& button) override;
  void OnSelectMethod(const std::string& methodName, Button& button) override;
  void OnExecute() override;

 protected:
  void OnStart() override;

 private:
  WIRED(ScrollView, categoryScrollView);
  WIRED(ScrollView, methodScrollView);
  WIRED(ScrollView, methodArgScrollView);
  // Templates for the entries of the three lists above. They are copied for each entry and aren't
  // shown themselves by this class.
  WIRED_TEMPLATE(View::Test::CategorySelectButton, selectCategoryButtonPrefab);
  WIRED_TEMPLATE(View::Test::MethodSelectButton, selectMethodButtonPrefab);
  WIRED_TEMPLATE(View::Test::MethodArgParts, methodArgPartsPrefab);
  WIRED(View::Test::ExecuteButton, executeButton);
  // Empty while no method is chosen, which is so at the start and after each choice of a category.
  std::string selectedMethodName;
};

}  // namespace Varek::Controller::Test
