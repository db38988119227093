#pragma once

#include <cmath>
#include <cstdint>

/// Plane geometry in stage points: 640 x 960, origin at the lower left, y upwards.

struct Point {
  float x = 0, y = 0;
  bool operator==(const Point&) const = default;
  Point operator+(Point other) const { return {x + other.x, y + other.y}; }
  Point operator-(Point other) const { return {x - other.x, y - other.y}; }
  Point operator*(float factor) const { return {x * factor, y * factor}; }
};

inline float Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

struct Size {
  float width = 0, height = 0;
  bool operator==(const Size&) const = default;
};

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;
  bool operator==(const Rect&) const = default;
  bool Contains(Point point) const {
    return point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;
  }
};

struct Colour {
  std::uint8_t r = 255, g = 255, b = 255, a = 255;
  bool operator==(const Colour&) const = default;
  /// One tint upon another.
  Colour operator*(Colour other) const {
    const auto times = [](int x, int y) { return static_cast<std::uint8_t>(x * y / 255); };
    return {times(r, other.r), times(g, other.g), times(b, other.b), times(a, other.a)};
  }
};

/// x' = a x + c y + tx, y' = b x + d y + ty.
struct Affine {
  float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

  Point Apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  /// First this, then the outer one.
  Affine Then(const Affine& outer) const {
    return {a * outer.a + b * outer.c,
            a * outer.b + b * outer.d,
            c * outer.a + d * outer.c,
            c * outer.b + d * outer.d,
            tx * outer.a + ty * outer.c + outer.tx,
            tx * outer.b + ty * outer.d + outer.ty};
  }
  /// A flattened transform (scale 0) has no inverse; everything maps to its origin then.
  Affine Inverse() const {
    const float determinant = a * d - b * c;
    if (determinant == 0) return {0, 0, 0, 0, 0, 0};
    const float k = 1 / determinant;
    return {d * k, -b * k, -c * k, a * k, (c * ty - d * tx) * k, (b * tx - a * ty) * k};
  }
};
