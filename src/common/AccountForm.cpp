/*
 * Checks the account fields of a screen as the player leaves them and gathers their texts for the
 * server. Each check keeps its verdict in the field's `isGood`; `IsReady` goes by these verdicts
 * and checks anew where one is not good. `ToForm` takes the texts as they stand and checks
 * nothing, so ask `IsReady` first.
 */
#include "common/AccountForm.h"

#include "common/AccountRules.h"
#include "common/Notices.h"
#include "common/Platform.h"
#include "platform/device/ZAVPlatformUtil.h"

namespace {

void Judge(AccountForm::Field& field, std::string_view fault) {
  field.isGood = fault.empty();
  if (!field.isGood) YRUtils::ShowNotice(fault);
}

}  // namespace

AccountForm::AccountForm(ZAVUILogicExtend& screen, For purpose)
    : passport(screen, "txfPassport"),
      password(screen, "txfPassword"),
      repeat(screen, "txfConfirmPwd"),
      email(screen, "txfEmail"),
      isNew(purpose == For::NewAccount) {
  // The callbacks hold `this`, so the form must stay at its address for as long as the screen may
  // call them.
  screen.RegisterMessageFunc("txfPassport", MFT_UnFocus, [this] { CheckPassport(); });
  screen.RegisterMessageFunc("txfPassword", MFT_UnFocus, [this] { CheckPassword(); });
  if (!isNew) return;
  screen.RegisterMessageFunc("txfConfirmPwd", MFT_UnFocus, [this] { CheckRepeat(); });
  screen.RegisterMessageFunc("txfEmail", MFT_UnFocus, [this] { CheckEmail(); });
}

bool AccountForm::IsReady() {
  // A field that was never left is not good yet, so an untouched form is stopped at the name.
  if (!passport.isGood) return CheckPassport(), false;
  if (!password.isGood) return CheckPassword(), false;
  if (isNew && !repeat.isGood) return CheckRepeat(), false;
  if (isNew && !email.isGood) return CheckEmail(), false;
  return true;
}

Form AccountForm::ToForm() {
  Form form{{"pPort", passport.Text()},
            {"pWord", password.Text()},
            {"pOPR", YRUtils::GetOprId()},
            {"pDevice", ZAVPlatformUtil::GetDeviceID()},
            {"pMac", ZAVPlatformUtil::GetDeviceMac()}};
  if (isNew) {
    form["pWordRe"] = repeat.Text();
    form["pEmail"] = email.Text();
  }
  return form;
}

// What a new account's field may hold depends on the others, so these are looked at again.

void AccountForm::CheckPassport() {
  Judge(passport, AccountRules::PassportFault(passport.Text()));
  // A name that now equals the password turns a password that had passed into a bad one.
  if (isNew && passport.isGood && passport.Text() == password.Text()) CheckPassword();
}
void AccountForm::CheckPassword() {
  Judge(password, AccountRules::PasswordFault(password.Text(), passport.Text()));
  // A repeat that was good may no longer match. One that is not good is left alone, which spares
  // the player a second notice.
  if (isNew && password.isGood && repeat.isGood) CheckRepeat();
}
void AccountForm::CheckRepeat() {
  Judge(repeat, AccountRules::RepeatFault(repeat.Text(), password.Text(), password.isGood));
}
void AccountForm::CheckEmail() { Judge(email, AccountRules::EmailFault(email.Text())); }
