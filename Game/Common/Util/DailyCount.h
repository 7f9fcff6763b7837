#pragma once

// How often something was done today. The device keeps it with its date; on another day it is 0.

int getDailyCount(const char* key);
void setDailyCount(const char* key, int count);
