#pragma once

/// What the charm screen asks of its list of special titles, "YRCharmSpecialTitleListLogic".
struct SpecialTitles {
  virtual ~SpecialTitles() = default;
  /// Nobody looks at them: their time needn't be counted down.
  virtual void RemoveSchedule() = 0;
};
