#pragma once

#include <functional>
#include <memory>
#include <string_view>

class ZAVUILogicExtend;

/// Every class of screen by its name, so that layouts can name what they are made of. The list is complete
/// before the program starts and never changes.
class LogicClasses {
 public:
  using Maker = std::function<std::shared_ptr<ZAVUILogicExtend>()>;
  static void Add(std::string_view name, Maker maker);
  static bool Has(std::string_view name);
  /// Nothing when no class has that name; one log line says so.
  static std::shared_ptr<ZAVUILogicExtend> Make(std::string_view name);
};

template <class Logic>
struct RegisterLogic {
  explicit RegisterLogic(std::string_view name) {
    LogicClasses::Add(name, [] { return std::shared_ptr<ZAVUILogicExtend>(std::make_shared<Logic>()); });
  }
  template <class... Values>
    requires(sizeof...(Values) > 0)
  RegisterLogic(std::string_view name, const Values&... values) {
    struct OneKind final : Logic {  // the class may leave its constructor to its kinds
      explicit OneKind(const Values&... own) : Logic(own...) {}
    };
    LogicClasses::Add(
        name, [=] { return std::shared_ptr<ZAVUILogicExtend>(std::make_shared<OneKind>(values...)); });
  }
};

/// Registers a class under its own name; `REGISTER_LOGIC_AS` under any other as well, perhaps with values for
/// its constructor: `REGISTER_LOGIC_AS(YRBagListLogic, YRBagPetListLogic, YRDefine::cardType::pet)`.
#define REGISTER_LOGIC(Class) static const RegisterLogic<Class> register##Class(#Class)
#define REGISTER_LOGIC_AS(Class, Name, ...) \
  static const RegisterLogic<Class> register##Class##As##Name(#Name __VA_OPT__(, ) __VA_ARGS__)
