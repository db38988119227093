#include "framework/lists/ZAVDataListLogicExtend.h"
#include "tests/PalaceTest.h"
#include "module/bag/CardWork.h"
#include "data/cache/YRBagCacheModel.h"
namespace {
struct CardWorkTest : PalaceTest {};
TEST_F(CardWorkTest, X) {
  Enter();
  YRUtils::AddParam(YRDefine::Param::strength_model, YRCacheManager::GetBagDataModel().GetCardItemByCardUId(5));
  Open("strength", "strength");
  auto* l = FindLogic<ZAVDataListLogicExtend>("YRStrengthListLogic");
  printf("rows %d size %f %f pos %f %f\n", l->GetRowsCount(), l->GetView()->GetContentSize().width, l->GetView()->GetContentSize().height, l->GetView()->GetPositionX(), l->GetView()->GetPositionY());
  for (int i=0;i<l->GetRowsCount();++i) { auto* c=l->GetDataGridByIndex(i); printf("%p\n",(void*)c); if(c) printf("%s %f %f %f %f\n", c->GetNodeName().c_str(), c->GetPositionX(), c->GetPositionY(), c->GetContentSize().width, c->GetContentSize().height);}
}
}
