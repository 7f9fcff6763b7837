# What differs from one product or installation to the next: set it with cmake -DNAME=value.
# Only the sources that use a setting get it, and are built again when it changes.
function(setting name value source description)
    # What nobody has set follows its usual value, which may contain another setting.
    if(DEFINED CACHE{${name}_USUAL} AND "${${name}}" STREQUAL "${${name}_USUAL}")
        unset(${name} CACHE)
    endif()
    set(${name} "${value}" CACHE STRING "${description}")
    set(${name}_USUAL "${value}" CACHE INTERNAL "")
    set_property(SOURCE ${source} APPEND PROPERTY COMPILE_DEFINITIONS "${name}=\"${${name}}\"")
endfunction()

# What the game servers know too.
setting(CONFIGURATION_KEY "HT_WDSMX" Framework/Configuration/CConfiguration.cpp
    "Key of the cached configuration files, 8 characters; they read only with the key that wrote them")
setting(REQUEST_SALT "00000000000000000000000000000000" Game/Session/WebService/CWebService.cpp
    "Salt of request signatures, 32 hexadecimal digits")
setting(SIGNATURE_SEED "747796405" Library/Net/HTTP/RequestSigning.cpp
    "Makes the salt that signs what is posted to the game servers, a whole number below 2^32")
setting(REQUEST_WORD "sampled" Game/Session/WebService/RequestToken.cpp
    "Signs rewards that the game reports to its server, 7 lower-case letters")
setting(CATALOGUE_KEY "mdw" Game/Session/WebService/Configuration/IncrementUpdatableDownloads.cpp
    "Key of the downloaded catalogue and stories, 3 lower-case letters")
setting(CLIENT_INFO_TOKEN "00000000000000000000000000000000" Game/Session/WebService/Delegate/ClientInfoRequest.cpp
    "Names the game to the statistics, 32 letters and digits")
setting(FEED_SALT "000000000000000000000" "Game/Players/SharedNews/GetFeedRewardByKey.cpp;Game/Players/SharedNews/SetFeedRewardKey.cpp"
    "Salt of the signatures of shared news, 21 characters")
setting(TRANSFER_WORD "sampleair" Game/Objects/OuterMap/AirShipTrigger.cpp
    "Signs what airships carry, 9 lower-case letters")
setting(PUSH_SECRET "0000000000" Game/Session/WebService/Delegate/PushRegistration.cpp
    "Signs the registration for push messages, 10 letters and digits")

# What isn't released talks to a server on this machine, which needs no encryption.
option(LOCAL_SERVICES "A release build talks to a server on this machine, too, to measure plays with it" OFF)
set(scheme http)
if(CMAKE_BUILD_TYPE STREQUAL Release AND NOT LOCAL_SERVICES)
    set(scheme https)
endif()

# Services and the tokens that name the game to them. Addresses of folders end with /.
set(MOBILE_CONFIG Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig)
setting(SERVICE_URL "${scheme}://game.localhost/" Game/Session/WebService/CWebContext.cpp
    "Game server until the configuration names one")
setting(SERVER_CONF_URL "${SERVICE_URL}api/server_conf.php" Game/Session/WebService/CWebContext.cpp
    "The document that names the game servers")
setting(VERSION_URL "${SERVICE_URL}conf/" Game/Session/WebService/Configuration/GetVersionCheck.cpp
    "Folder of the documents that name the game server for each version")
setting(SPARE_VERSION_URL "${SERVICE_URL}conf/" Game/Session/WebService/Configuration/GetVersionCheck.cpp
    "The same documents in another place, for when the first one fails")
setting(PASSPORT_URL "${scheme}://passport.localhost/" Game/Session/Application/CAccountManager.cpp "Service that keeps the accounts")
setting(IDENTITY_URL "${scheme}://identity.localhost/idcard/query" Game/Session/WebService/Delegate/IdentityVerification.cpp
    "Service that compares a player's name with an identity card")
setting(IDENTITY_KEY "00000000000000000000000000000000" Game/Session/WebService/Delegate/IdentityVerification.cpp
    "Names the game to that service, 32 hexadecimal digits in small letters")
setting(AB_TEST_URL "${scheme}://abtest.localhost/service/general" Game/Session/Application/ABTestController.cpp
    "Service that divides players into test groups")
setting(STORE_PAGE "market://details?id=com.zentik.meadowrun"
    "Game/Settings/AppUpdate/CForceUpdateLayer.cpp;Game/Session/WebService/Configuration/GetVersionData.cpp;${MOBILE_CONFIG}.cpp"
    "The game's page in its store until the server names one")
setting(REVIEW_PAGE "${STORE_PAGE}" ${MOBILE_CONFIG}.cpp "Where players review the game")
setting(FEED_LINK "https://www.localhost/" ${MOBILE_CONFIG}.cpp "The game's page, for posts in social networks")
setting(FEED_IMAGE "https://www.localhost/feed.png" ${MOBILE_CONFIG}.cpp "The picture of such posts")
setting(AD_SERVICE_URL "${scheme}://ads.localhost/mobile_loader.php" ${MOBILE_CONFIG}.cpp
    "Service that names the advertising pictures")
setting(ANALYTICS_TOKEN "00000000000000000000000000000000" ${MOBILE_CONFIG}Documents.cpp
    "Names the game to the product analytics, 32 hexadecimal digits in small letters")
setting(TRANSLATION_HOST "translation.localhost" Game/Players/Chat/MessageHandleCommon.cpp
    "Host that signatures of chat translations name")
setting(PROFANITY_HOST "profanity.localhost" Game/Players/Chat/MessageHandleCommon.cpp
    "The same for the check of offensive words, when its address doesn't tell")
setting(HELP_URL "https://help.localhost/" Game/Session/Application/CQMErrorHandler.cpp
    "Page with answers for players, unless their language has its own")
setting(SUPPORT_PAGE "https://help.localhost/desk" Game/Settings/CSettingSupportLayer.cpp
    "The game's page on the help desk, shown inside the game")
setting(SUPPORT_SITE "https://help.localhost/" Game/Settings/CSettingSupportLayer.cpp
    "Site with questions and answers; its address ends with /")
setting(SUPPORT_ADDRESS "support@localhost" Game/Session/Application/CQMLocalizationManager.cpp
    "Mail address for players who need help")
setting(ATTRIBUTION_APP_TOKEN "000000000000" Game/Session/Application/CComponentManager.cpp
    "Names the game to the attribution tracker, 12 letters and digits")
setting(ATTRIBUTION_TOKEN "000000" Game/Session/Application/CComponentManager.cpp
    "The same tracker's second token, 6 letters and digits")
setting(BETA_TEST_TOKEN "" Game/Session/Application/CComponentManager.cpp "Names the game to the crash reporter of beta tests")
setting(LOG_SERVICE_URL "" Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.cpp
    "Service that collects the errors of players; none are sent without it")
setting(LOG_SERVICE_KEY "" Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.cpp "Signs what is sent there")
setting(LOG_SERVICE_ALIAS "" Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.cpp
    "Names the game there, 6 characters")

# What the Chinese edition must show at its start.
setting(PUBLICATION_LINE "著作权人：样例农场    出版服务单位：样例农场" Game/Session/Loading/ChineseSplashLayer.cpp
    "Who holds the rights and who publishes")
setting(APPROVAL_LINE "批准文号：样例    网络游戏备案号：样例    出版物号：样例" Game/Session/Loading/ChineseSplashLayer.cpp
    "Numbers of the approval, the filing and the publication")

# The console for testers and support staff.
setting(CONSOLE_USER "" Game/Common/Console/CConsoleController.cpp "User of the support page until the server names one")
setting(CONSOLE_PASSWORD "" Game/Common/Console/CConsoleController.cpp "And the password")
setting(CONSOLE_SERVERS "${SERVICE_URL}" Game/Common/Console/CLaunchOptionLayer.cpp
    "Game servers to choose from, seven at most, with blanks between them")
