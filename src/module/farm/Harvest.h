#pragma once

#include <deque>
#include <functional>
#include <string>

#include "module/farm/Bed.h"
#include "module/farm/CropPull.h"
#include "module/farm/Neighbours.h"

namespace Farm {

/// What the player has got for her work; the second one stands beside the first.
struct Wages {
  std::string award, more;
};

/// The way of a plant from the earth into the barn: she pulls it out, it flies up, the server is asked, and
/// what it has borne comes home. A neighbour's plant stays where it is, with a little less on it.
class Harvest {
 public:
  Harvest(ZAVUILogicExtend& farm, Beds& beds, const Neighbours& neighbours);

  /// A money tree gives what it has without being pulled.
  void Ask(int plot);
  /// With a new connection: what the old one owes never comes.
  void Forget() { asked.clear(); }

 private:
  ZAVUILogicExtend& farm;
  Beds& beds;
  const Neighbours& neighbours;
  CropPull pull;
  std::deque<int> asked;  // plots whose harvest the server has not confirmed
  int uprooted = 0;

  void OnGrip(CZAVNode& handle, const Touch& touch);
  void OnPull(const Touch& touch);
  void OnLetGo(CZAVNode& handle);

  void Throw(Bed& bed, bool toTheRight, std::function<void()> landed);
  void PullRipe(Bed& bed, bool toTheRight);
  void Uproot(Bed& bed, bool toTheRight);

  void ShowAnew(int plot);
  int TakeAsked();
  void OnHarvested(const Wages& wages);
  void OnMoney(Bed* bed, int item, const std::string& award);
};

}  // namespace Farm
