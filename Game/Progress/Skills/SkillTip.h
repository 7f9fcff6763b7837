#pragma once

/// A banner with the text of this key over the farm.
void showSkillTip(const char* key);
