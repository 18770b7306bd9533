const names = new Set(
  `
  abstinence actual_out admin_count age allow_notify allTime amount amount_per_one appt_id
  apptCountUpcoming available_balance balance bed_id biopsy_pathology care_option check_in_time
  checkin_time checkout_time circle_id circle_topic_id clinic_id comment_count comments_count
  conference_id count cr_id created_by current_page cycle days default discharge_type
  discount_amount ditemted doctor_id doctorID doctor_read doctorRead duration ecomMk
  empty_bed_count emr_id end_date end_hour end_time end_year entry_date entry_type exchange_rate
  folder_id freq_per_day frequency_value gap_day gender has_empty has_symptom health_record_id ID
  id index insurance_price invited_count invoice_id is_accepted is_catastrophe is_complications
  is_default is_incognito is_live_stream is_monitor is_redeemed Lang lang last_page limit
  max_threshold mdt_room_id meet_room_id member_count method min_threshold nutritional_option
  order_by order_date orderId orderType org_id page page_num page_size parent_id partner_role_id
  patient_count patient_gender patient_id patient_visit_id payment_method payment_status
  pending_count person_disease_id person_diseases_id person_id person_symptom_id point_use points
  previous_reservation_id price product_id product_variant_id qty receiver_person_id
  receiverUserId reception_location repeat_type reply_count request_id role room_id schedule_date
  scope_id slot_duration slot_price specialist_count start_date start_time start_year status
  supplier_id surgery_status symptom_cate_id topic_id total total_amount total_page total_patient
  total_unread transfer_hospital treatment_days treatment_results Type type type_able_id
  unread_count unread_topics unReadTopicCount untilLastMonth uploaded_by user_id userID utd
  vote_count voucher_type voucher_value week_day week_day_status weekday workspace_id wsID
  `.match(/\S+/g),
);

/** Whether the records have a number in this field, and no text that could look like one. */
export const isNumberField = (name: string) => names.has(name);
