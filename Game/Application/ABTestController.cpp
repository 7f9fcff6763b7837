#include "Game/Application/ABTestController.h"

std::string ABTestController::m_strUrl = AB_TEST_URL;
