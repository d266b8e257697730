/** The locales that have a label, in lower case. */
export const localeCodes: readonly string[] = `
aa-dj aa-er aa-et ab ab-ge ae ae-ir af-na af-za ak-gh am-et an an-es ar-ae ar-bh ar-dj ar-dz ar-eg ar-eh ar-er ar-il
ar-iq ar-jo ar-km ar-kw ar-lb ar-ly ar-ma ar-mr ar-om ar-ps ar-qa ar-sa ar-sd ar-so ar-sy ar-td ar-tn ar-ye as-in av
av-az av-ge av-kz av-ru av-tr ay ay-bo ay-cl ay-pe az
ba ba-ru be-by bg-bg bh bh-in bh-np bi bi-vu bm-ml bn-bd bn-in bo bo-cn bo-in bo-np br-fr bs bs-ba
ca ca-ad ca-es ca-es-catalonia ca-es-valencia ca-fr ca-it ce ce-ru ch ch-gu ch-mp co cr cr-ca cr-us cs-cz cu cv cv-ru
cy cy-gb cy-gb-wales
da-dk da-fo da-gl de-at de-be de-ch de-de de-li de-lu dv dv-mv dz-bt
ee-gh ee-tg el-cy el-gr en-ae en-ag en-ai en-as en-au en-bb en-be en-bm en-bs en-bw en-bz en-ca en-cc en-ck en-cm
en-cw en-cx en-dm en-er en-fj en-fk en-fm en-gb en-gd en-gg en-gh en-gi en-gm en-gs en-gu en-gy en-hk en-ie en-im
en-in en-io en-je en-jm en-ke en-ki en-kn en-ky en-lc en-lr en-ls en-mg en-mh en-mo en-mp en-ms en-mt en-mu en-mw
en-my en-na en-nf en-ng en-nr en-nu en-nz en-pg en-ph en-pk en-pn en-pr en-pw en-rw en-sb en-sc en-sd en-sg en-sh
en-sl en-sm en-ss en-sx en-sz en-tc en-tk en-to en-tt en-tv en-tz en-ug en-um en-us en-vc en-vg en-vi en-vu en-ws
en-za en-zm en-zw eo es es-ar es-bo es-cl es-co es-cr es-cu es-do es-ec es-es es-gq es-gt es-hn es-mx es-ni es-pa
es-pe es-ph es-pr es-py es-sv es-us es-uy es-ve et-ee eu-es eu-es-basque
fa fa-af fa-ir ff-bf ff-bj ff-ci ff-cm ff-gh ff-gm ff-gn ff-gw ff-lr ff-ml ff-mr ff-ne ff-ng ff-sh ff-sl ff-sn ff-tg
fi-fi fj fo-fo fr-be fr-bf fr-bi fr-bj fr-bl fr-ca fr-cd fr-cf fr-cg fr-ch fr-ci fr-cm fr-dj fr-dz fr-fr fr-ga fr-gf
fr-gn fr-gp fr-gq fr-ht fr-km fr-lu fr-ma fr-mc fr-mf fr-mg fr-ml fr-mq fr-mr fr-mu fr-nc fr-ne fr-pf fr-pm fr-re
fr-rw fr-sc fr-sn fr-td fr-tf fr-tg fr-tn fr-vu fr-wf fr-yt fy fy-nl
ga-ie gd-ca gd-gb gl-es gn gn-ar gn-bo gn-py gu-in gv-im
ha he-il hi-in ho ho-pg hr-ba hr-hr ht hu-hu hy-am hz hz-ao hz-bw hz-na
ia ia-fr id-id ie ig-ng ii-cn ik ik-ca ik-us io is-is it-ch it-it it-sm it-va iu iu-ca iu-us
ja-jp ja-pw jv jv-id
ka-ge kg ki-ke ki-tz ki-ug kj kk kl-gl km-kh kn-in ko-kp ko-kr kr kr-cm kr-ne kr-ng kr-td ks ks-in ks-pk ku kv kw-gb
ky
la lb-lu ld lg-ug li li-be li-de li-nl ln-ao ln-cd ln-cf ln-cg lo-la lt-lt lu-cd lu-cg lv-lv
mg-mg mh mh-mh mi mi-nz mk-mk ml-in mn mr-in ms ms-bn ms-id ms-my ms-sg mt-mt my-mm
na na-nr nb nb-no nb-sj nd nd-zw ne ne-in ne-np ng ng-na nl-aw nl-be nl-bq nl-cw nl-nl nl-sr nl-sx nn nn-no no no-no
no-sj nr nr-za nv nv-us ny ny-mw ny-mz ny-zm ny-zw
oc oc-ca oc-fr oc-it oc-mc oj oj-ca oj-us om om-et om-ke or or-in os os-ge os-ru
pa pa-in pa-pk pi pi-in pl pl-pl ps ps-af pt pt-ao pt-br pt-cv pt-gq pt-gw pt-mo pt-mz pt-pt pt-st pt-tl
qu qu-bo qu-ec qu-pe
rm rm-ch rn rn-bi ro ro-md ro-ro ru ru-by ru-kg ru-kz ru-md ru-ru ru-ua rw-bi rw-rw
sa sa-in sa-np sc sc-it sd se se-fi se-no se-se sg sg-cf si si-lk sk sk-sk sl sl-si sm sn sn-zw so so-dj so-et so-ke
so-so sq-al sq-mk sr ss ss-sz ss-za st st-ls st-za st-zw su sv sv-ax sv-fi sv-se sw sw-ke sw-rw sw-tz sw-ug
ta ta-in ta-lk ta-my ta-sg te te-in tg tg-kg tg-kz tg-tj tg-uz th th-th ti ti-er ti-et tk tk-af tk-ir tk-ru tk-tm
tk-uz tl tn tn-bw tn-za tn-zw to to-to tr tr-cy tr-tr ts ts-mz ts-za ts-zw tt tt-pl tt-ru tw tw-gh ty ty-pf
ug uk uk-ua ur ur-in ur-pk uz
ve ve-za vi vi-vn vo vo-zw
wa wa-be wo wo-gm wo-mr wo-sn
xh xh-za
yi yo yo-bj yo-ng
za za-cn zh-cn zh-hk zh-mo zh-tw zu zu-za
`
  .trim()
  .split(/\s+/);
