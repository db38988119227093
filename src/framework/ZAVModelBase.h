#pragma once

#include "engine/base/Game.h"

/// The base of every client-side state model and record: each one made in a run gets the next number.
class ZAVModelBase {
 public:
  ZAVModelBase() : id(++The<ModelCount>().modelID) {}
  int id;

 private:
  struct ModelCount {
    int modelID = 0;
  };
};
