#pragma once

#include <cstdint>
#include <filesystem>

/// Why a device takes no more files.
enum class Obstacle : std::uint8_t { None, NoRoom, NoRights };

/// What keeps that many bytes from being written into the folder.
Obstacle FindObstacle(const std::filesystem::path& folder, std::uint64_t bytes);
