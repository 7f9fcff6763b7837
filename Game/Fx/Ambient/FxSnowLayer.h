#pragma once

/// Picture of the small snowflake.
inline constexpr const char* strLittleSnowSprite = "snow_particle_point.png";
