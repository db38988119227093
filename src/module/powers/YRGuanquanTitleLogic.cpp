/*
 * Puts together a title of two words for one player. The window goes through two steps, and at
 * each one the scroll list offers the words for that part. A click hands the word back through
 * picked, and the window keeps one word for each step, so going back loses nothing. After the
 * confirmation both word ids go to the open power list with the player's name.
 */
#include "common/NodeEffects.h"
#include "data/config/Levels.h"
#include "data/config/Titles.h"
#include "module/powers/OfficialPowers.h"
#include "util/Screen.h"

namespace {

// Counts from 1, while the window's steps count from 0: GoTo passes step + 1.
enum TitlePart : std::uint8_t { NamePart = 1, RankPart };

/// What the window shows and asks for at each step.
struct TitleStep {
  // Ids of texts, not the texts themselves. The last one is the notice for going on without a
  // word.
  std::string_view tag, back, next, missing;
};
// Indexed by step, so the order must agree with words and with TitlePart.
constexpr TitleStep titleSteps[]{{"guanquan_tag_1", "mail_btn_8", "guanquan_next", "guanquan_no_name"},
                                 {"guanquan_tag_2", "guanquan_pre", "guanquan_confer", "guanquan_no_title"}};

}  // namespace

/// The words that the rank of the chosen player offers, eight to a page.
class YRGuanquanCefengScrollLogic : public RowPages<const TitleRow*> {
 public:
  YRGuanquanCefengScrollLogic() : RowPages(8) {}
  // May stay empty, and then a click only moves the mark.
  std::function<void(const TitleRow& word)> picked;

  // Both values have to be set before the reload, since Rows reads the part and the cells read the
  // chosen word.
  void SetTitleType(int titlePart, const TitleRow* chosenWord) {
    part = titlePart;
    chosen = chosenWord;
    ReloadFromStart();
  }

 private:
  const YRBridge::PowerTarget target = YRUtils::Given(*this, Param::cefeng_role_info);
  int part = NamePart;
  // Compared by address in MarkIfChosen, so it has to point to the very row that Rows hands out.
  const TitleRow* chosen = nullptr;

  void RegisterCallback() override {
    RegisterMessageFunc("btn_select", MFT_ClickDown, [this](CZAVNode& button) {
      const CZAVDataGrid* cell = CZAVDataGrid::Around(button);
      if (!cell) return;
      chosen = RowOf(*cell->GetModel());
      // Goes over all the rows so that the word chosen before loses its mark. The 8 must match the
      // page size given to RowPages: row 11 is cell 3 of page 1.
      for (int i = 0; i < GetRowsCount(); ++i)
        if (CZAVDataGrid* const other = GetDataGridByIndex(i / 8, i % 8)) MarkIfChosen(*other);
      if (picked) picked(*chosen);
    });
  }

  std::vector<const TitleRow*> Rows() override {
    // The rank of the target, not of the player who confers the title, decides which words are on
    // offer.
    const std::string& offered =
        ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[target.guanpin].smayids;
    return ModelManager::GetJsonModel(YRDefine::JSON::title)
        .GetPloyTitleInfoByIdAndGender(offered, target.gender, part);
  }
  void FillCell(CZAVDataGrid& cell, const TitleRow* const& word) override {
    AddSprite(*PartOf(cell, "sp_name"), fmt::format("spt_new_guanquan_name_{}.png", word->ntid), {})
        ->SetScale(1.4F);
    MarkIfChosen(cell);
  }
  void MarkIfChosen(CZAVDataGrid& cell) const {
    PartOf<CZAVBtn>(cell, "btn_select")->Select(RowOf(*cell.GetModel()) == chosen);
  }
};
// Two empty types give two names to register. The window below looks up only the first and uses it
// for both steps.
struct YRGuanquanCefengNameScrollLogic final : YRGuanquanCefengScrollLogic {};
struct YRGuanquanCefengTitleScrollLogic final : YRGuanquanCefengScrollLogic {};
REGISTER_LOGIC(YRGuanquanCefengNameScrollLogic);
REGISTER_LOGIC(YRGuanquanCefengTitleScrollLogic);

/// The player puts a title together for somebody, word by word.
class YRGuanquanTitleLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVBtn> back{*this, "btn_cancel"}, next{*this, "btn_next"};
  Child<CZAVLabel> name{*this, "lbl_name"}, tag{*this, "lbl_tag"}, title{*this, "lbl_together"};

  const std::string targetName = YRUtils::Given(*this, Param::cefeng_role_info).name;
  std::size_t step = 0;
  // One for each step, null until the player has chosen. The rows are not owned here.
  std::array<const TitleRow*, 2> words{};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { step == 0 ? ZAVLogicUtil::CloseLogic(this) : GoTo(0); });
    OnClick("btn_next", &YRGuanquanTitleLogic::OnNextClicked);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    name->SetString(targetName);
    if (auto* scroll = Scroll())
      scroll->picked = [this](const TitleRow& word) {
        // The step is read at the moment of the click, so one callback serves both steps.
        words[step] = &word;
        ShowTitle();
      };
  }
  YRGuanquanCefengScrollLogic* Scroll() const {
    return dynamic_cast<YRGuanquanCefengScrollLogic*>(FindSubLogicObject("YRGuanquanCefengNameScrollLogic"));
  }

  void GoTo(std::size_t to) {
    step = to;
    const TitleStep& texts = titleSteps[step];
    tag->SetString(XMLManager::GetString(texts.tag));
    YRUtils::UpdateButtonText(*back, XMLManager::GetString(texts.back));
    YRUtils::UpdateButtonText(*next, XMLManager::GetString(texts.next));
    if (auto* scroll = Scroll()) scroll->SetTitleType(static_cast<int>(step) + 1, words[step]);
  }
  // The space goes in only once there is a word before it, so a single word stands without one.
  std::string Title() const {
    std::string together;
    for (const TitleRow* word : words)
      if (word) together += (together.empty() ? "" : " ") + word->sname;
    return together;
  }
  void ShowTitle() { title->SetString(Title()); }

  void OnNextClicked() {
    // The second step is reached only with a first word, and a word is never set back to null.
    // Both are therefore there when the confirmation opens.
    if (!words[step]) return YRUtils::ShowNotice(titleSteps[step].missing);
    if (step == 0) return GoTo(1);
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = TextWith("guanquan_cefeng_msg", "μ%sβ", "υ%sβ"),
                .names = {Title(), targetName},
                .answer = [this] {
                  // The name word comes first: ids 12 and 40 are sent as 12_40. Without an open
                  // power list nothing is sent.
                  if (auto* powers = FindLogic<PowerList>())
                    powers->Send(targetName, fmt::format("{}_{}", words[0]->ntid, words[1]->ntid));
                }});
  }
};
REGISTER_LOGIC(YRGuanquanTitleLogic);
