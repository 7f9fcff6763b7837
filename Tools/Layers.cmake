# A layer is a top folder (or two) built as one object library. New files are picked up by themselves.
# `ninja NAME_verify_interface_header_sets` compiles each of its headers alone.
# The standard headers are precompiled, or the file ${name}_precompiled where it is set.
function(add_layer name)
    set(sources "")
    set(headers "")
    foreach(folder IN LISTS ARGN)
        file(GLOB_RECURSE found CONFIGURE_DEPENDS ${folder}/*.cpp)
        list(APPEND sources ${found})
        file(GLOB_RECURSE found CONFIGURE_DEPENDS ${folder}/*.h)
        list(APPEND headers ${found})
    endforeach()
    add_library(${name} OBJECT ${sources})
    target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR})
    target_sources(${name} PUBLIC FILE_SET HEADERS BASE_DIRS ${PROJECT_SOURCE_DIR} FILES ${headers})
    set_target_properties(${name} PROPERTIES VERIFY_INTERFACE_HEADER_SETS ON)
    if(DEFINED ${name}_precompiled)
        target_precompile_headers(${name} PRIVATE ${${name}_precompiled})
    else()
        target_precompile_headers(${name} PRIVATE
            <algorithm> <functional> <map> <memory> <string> <string_view> <unordered_map> <utility> <vector>)
    endif()
endfunction()

# Java finds its native methods in a program by their names.
function(export_native_methods program)
    target_link_options(${program} PRIVATE
        LINKER:--export-dynamic-symbol=Java_* LINKER:--export-dynamic-symbol=JNI_OnLoad*)
endfunction()

# Tests of one layer, from Tests/FOLDER, in SHARDS processes side by side. The layers that it stands on follow.
function(add_layer_tests folder shards)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder}/*.cpp)
    list(FILTER sources EXCLUDE REGEX "Play\\.cpp$")
    string(TOLOWER ${folder}-tests name)
    add_executable(${name} ${sources})
    target_link_libraries(${name} PRIVATE test-support java-machine ${ARGN} GTest::gmock)
    export_native_methods(${name})
    target_precompile_headers(${name} PRIVATE <gtest/gtest.h>)
    math(EXPR last "${shards} - 1")
    foreach(shard RANGE ${last})
        add_test(NAME ${name}-${shard} COMMAND ${name} --gtest_brief=1)
        set_tests_properties(${name}-${shard} PROPERTIES TIMEOUT 600 ENVIRONMENT
            "GTEST_TOTAL_SHARDS=${shards};GTEST_SHARD_INDEX=${shard}")
    endforeach()
endfunction()
