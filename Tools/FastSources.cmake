# In releases the engine and the framework are fast code, and of the game what runs in every frame, for every object of a
# farm or for every value of a large document. All else is small code: as fast where it counts, and the library is a
# quarter smaller.
if(CMAKE_BUILD_TYPE STREQUAL Release)
    foreach(layer engine library framework additions)
        target_compile_options(${layer} PRIVATE -O3)
    endforeach()

    file(GLOB fast CONFIGURE_DEPENDS
        Game/Farm/Map/AreaBaseManager*.cpp Game/Farm/Map/GameMap*.cpp Game/Farm/Map/MapAreaBase*.cpp
        Game/Objects/AreaBase*.cpp Game/Objects/Decoration/Ornament*.cpp Game/UI/Fx/Weather/*.cpp)
    list(APPEND fast
        Game/Common/GlobalData.cpp Game/Common/Util/QMUtilsResources.cpp Game/Farm/Map/CGameMapHelper.cpp
        Game/Farm/Map/GetInitData_Map.cpp Game/Farm/Map/LayerPanZoom.cpp Game/Objects/AreaData.cpp
        Game/Objects/CollectingDecorations/CollectableDecorationController.cpp
        Game/Session/WebService/Configuration/GetStoreDataItems.cpp)
    # The game's precompiled header is made for small code.
    set_source_files_properties(${fast} PROPERTIES
        COMPILE_OPTIONS "-O3;-include;${game_precompiled}" SKIP_PRECOMPILE_HEADERS ON)
endif()
